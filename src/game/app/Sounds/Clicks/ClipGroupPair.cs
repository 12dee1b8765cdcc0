using Stage;

namespace Talvo.Sounds;

/// <summary>The sound of a group of buttons.</summary>
[Authored]
public class ClipGroupPair
{
    public AudioClip? AudioClip;
    public GUISoundGroup Group;
}
