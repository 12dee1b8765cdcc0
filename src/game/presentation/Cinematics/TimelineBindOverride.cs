using Stage;

namespace Talvo.Cinematics;

/// <summary>Binds the tracks with one stream name to an object of the run.</summary>
[Authored]
public class TimelineBindOverride
{
    /// <summary>The stream name.</summary>
    public string Key = "";
    public TimelineBinder.BindObject Object;

    /// <summary>The parent of the character's copy or of the vehicle.</summary>
    public Transform? NewTransform;
    public List<AnimationClipReplacement> ClipReplacement = [];
}
