using Stage;

namespace Talvo.Bosses;

public class SkellowView : PigeonView
{
    /// <summary>The end of the burn line, which starts at the body. It must lie below the road.</summary>
    public Transform BurnEndPosition = null!;

    /// <summary>The controller places it where the burn line meets the ground.</summary>
    public Transform GroundBurner = null!;

    /// <summary>The box that breaks obstacles extends forwards from this object.</summary>
    public SceneObject ColliderParent = null!;
}
