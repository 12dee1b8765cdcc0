namespace Talvo.Automation;

/// <summary>The state in which a play script or a test finds its player.</summary>
public enum PreparedPlayer
{
    /// <summary>Just registered.</summary>
    New,

    /// <summary>Has finished all tutorials and nothing else.</summary>
    Trained,

    /// <summary>Rich and far advanced: most agents, most of the campaign, seven-digit amounts.</summary>
    Veteran,
}
