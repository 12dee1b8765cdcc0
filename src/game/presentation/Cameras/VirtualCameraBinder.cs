using Stage;

namespace Talvo.Cameras;

/// <summary>Sets the follow and look-at targets of a virtual camera.</summary>
public class VirtualCameraBinder : Script
{
    public enum BindObject
    {
        None = 0,
        Character = 1,
        LaneFollower = 2,
    }

    public BindObject Follow;
    public BindObject LookAt;

    /// <summary>
    /// How much of the runner's offset the target follows: 0 stays on the ground in the centre of the road, 1 follows fully.
    /// </summary>
    public float VerticalOffset = 0.5f;

    /// <inheritdoc cref="VerticalOffset"/>
    public float HorizontalOffset = 0.5f;

    /// <summary>A target bound to <see cref="BindObject.None"/> keeps its authored value.</summary>
    public void Bind(Transform? character, Transform? laneFollower)
    {
        if (SceneObject.Get<VirtualCamera>() is not { } camera)
            return;
        if (Follow != BindObject.None)
            camera.Follow = Target(Follow);
        if (LookAt != BindObject.None)
            camera.LookAt = Target(LookAt);

        Transform? Target(BindObject target) => target == BindObject.Character ? character : laneFollower;
    }
}
