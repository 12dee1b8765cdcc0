/*
 * Carries a run's character skin, game mode and user data to the pause screen.
 */
using Korvat.GUIEngine;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record PauseModel(CharacterSkin CharacterSkin, GmBase GameMode, UserData? UserData) : IGUIModel;
