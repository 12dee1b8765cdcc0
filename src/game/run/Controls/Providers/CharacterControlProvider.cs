namespace Talvo.Character;

/// <summary>Provides the on-foot control.</summary>
public interface CharacterControlProvider
{
    CharacterControl? GetCharacterControl();
}
