namespace Talvo.Automation;

/// <summary>The state in which a play script or a test finds its player.</summary>
public enum PreparedPlayer
{
    /// <summary>Has no account yet, so the game starts with the age gate.</summary>
    New,

    /// <summary>Has finished all tutorials and rated the game, and nothing else. Skips the <see cref="StartupPrompts"/>.</summary>
    Trained,

    /// <summary>Like <see cref="Trained"/>, but gets the daily login rewards, whose popup covers the hub.</summary>
    Regular,

    /// <summary>Rich and far advanced: most agents, most of the campaign, seven-digit amounts.</summary>
    Veteran,
}
