using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>The agent card.</summary>
public class GUICharacterDisplay : GUIDisplay
{
    public DataModel<CharacterDisplayField> Fields = new();
}

public class CharacterDisplayField : DisplayField
{
    public DataField LevelComponent = null!;
    public DataField Level = null!;
    public DataField Badge = null!;

    /// <summary>A dark copy of the icon, visible while the agent is locked.</summary>
    public DataField Silhouette = null!;
}
