namespace Talvo.Character;

/// <summary>Has the control of a runner on foot.</summary>
public interface CharacterControlProvider
{
    CharacterControl? GetCharacterControl();
}
