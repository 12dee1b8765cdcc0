namespace Talvo.Definitions;

/// <summary>An agent; the sub-kind of its skins.</summary>
public enum CharacterType
{
    Yarla = 1,
    Dravel = 2,
    Rennik = 3,
    Brisko = 4,
}
