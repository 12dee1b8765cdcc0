using Stage;

namespace Talvo.Cinematics;

/// <summary>Replaces the animation of a timeline clip with one of the character's own clips.</summary>
[Authored]
public class AnimationClipReplacement
{
    /// <summary>The display name of the timeline clip.</summary>
    public string OriginalClipName = "";

    /// <summary>The character's first clip whose name contains this is used.</summary>
    public string NewClipNamePart = "";
}
