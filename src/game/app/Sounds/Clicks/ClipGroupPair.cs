using Stage;

namespace Talvo.Sounds;

/// <summary>The click sound of a button group.</summary>
[Authored]
public class ClipGroupPair
{
    public AudioClip? AudioClip;
    public GUISoundGroup Group;
}
