// Kinds of panels and notices.
#pragma once
#include "platform/objects/Enum.h"

// Picks the template of an alert.
ENUM(AlertPanelSize, Normal, Small, Big)

// Kinds of centre-screen notices.
ENUM(NotificationType, Normal, Alert, Error, Friends)

// What the account panel is opened for.
ENUM(LoginPanelMode, CreateAccount, EditAccount, Login, AccountRecovery, UnlinkFacebook)
