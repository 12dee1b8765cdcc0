namespace Talvo.Data;

/// <summary>An agent of the player.</summary>
public class CharacterSkin;
