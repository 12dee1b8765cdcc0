/*
 * Poses the model on two transforms: CharacterTransform carries the lane and height offset, and
 * CharacterActor.Transform carries what is left of the pose from the previous control.
 * BlendViewBack records that leftover pose, and UpdateView fades it to zero over the following
 * updates, while ResetView drops it at once.
 */
using System.Numerics;
using Stage;
using Talvo.Track;

namespace Talvo.Character;

/// <content>The model's pose relative to the track position.</content>
public partial class TalvoCharacterControl
{
    private const float BlendDuration = 0.5f;

    /// <summary>The model's local pose when the previous control ended.</summary>
    private SimpleTransform _blendStart;
    /// <summary>
    /// Starting at the full duration means that no blend runs until BlendViewBack sets this to 0.
    /// </summary>
    private float _blendTime = BlendDuration;

    /// <summary>Resets the model's offset and rotation.</summary>
    public void ResetViewPosition() => ResetLocalPose(CharacterTransform);

    private void ResetView()
    {
        ResetViewPosition();
        ResetLocalPose(CharacterActor.Transform);
        _blendTime = BlendDuration;
    }

    private void BlendViewBack()
    {
        _blendStart = new(CharacterActor.Transform.LocalPosition, CharacterActor.Transform.LocalRotation);
        _blendTime = 0;
    }

    private void UpdateView(float deltaTime)
    {
        if (_blendTime < BlendDuration)
        {
            _blendTime += deltaTime;
            // After 0.25 seconds progress is 0.5, so half of the recorded offset remains.
            var progress = _blendTime / BlendDuration;
            CharacterActor.Transform.LocalPosition = Geometry.Lerp(_blendStart.Position, Vector3.Zero, progress);
            CharacterActor.Transform.LocalRotation = Geometry.Blend(_blendStart.Rotation, Quaternion.Identity, progress);
        }

        // The model follows the slope only while sliding.
        if (_actualVerticalState is StateSlide)
            CharacterTransform.LocalRotation = Quaternion.Identity;
        else if (_actualVerticalState is not null)
            CharacterTransform.Rotation = Geometry.LookRotation(PathTransform.Transform.Forward with { Y = 0 });
    }

    /// <summary>
    /// Sets only local values, so the view still follows its parent.
    /// </summary>
    private static void ResetLocalPose(Transform view)
    {
        view.LocalPosition = Vector3.Zero;
        view.LocalRotation = Quaternion.Identity;
    }
}
