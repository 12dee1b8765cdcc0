using Stage;

namespace Talvo.Cameras;

/// <summary>Tells what a virtual camera of the run follows and looks at.</summary>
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

    /// <summary>How far the target goes with the runner: 0 stays in the middle of the road and on the ground, 1 is the runner himself.</summary>
    public float VerticalOffset = 0.5f;

    /// <inheritdoc cref="VerticalOffset"/>
    public float HorizontalOffset = 0.5f;

    /// <summary>What is bound to none stays as authored.</summary>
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
