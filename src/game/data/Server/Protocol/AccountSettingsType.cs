/*
 * Identifies an account setting by number; numbering starts at 1, so 0 names none.
 */
namespace Talvo.Definitions;

public enum AccountSettingsType
{
    SelectedLevel = 1,
    SelectedCharacter = 2,
    TutorialFlags = 3,
    Rated = 4,
    SelectedCharacterVariant = 5,
    SelectedNameTag = 6,
    SelectedIcon = 7,
    ControlType = 8,
    FinishedAbilityTutorials = 9,
}
