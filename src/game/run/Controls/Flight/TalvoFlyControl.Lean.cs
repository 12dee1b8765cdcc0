/*
 * Derives the two lean values from how the runner's pose changed since the last frame and passes
 * them to the actor's flight blend. Update calls Lean after moving the runner; both halves read
 * the old pose, so it is stored last.
 */
using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <content>Computes the lean from turns, lane changes, sway and vertical movement.</content>
public partial class TalvoFlyControl
{
    private const float FullLeanSway = 0.3f;
    private const float TurnStrength = 10;

    /// <summary>Height change per frame below which the height counts as constant.</summary>
    private const float MinHeightChange = 0.0045f;

    private Vector3 _transformOldPos;
    private Quaternion _transformOldRotation = Quaternion.Identity;

    /// <summary>Ranges from -1 to 1, as does <see cref="FlyY"/>.</summary>
    public float FlyX { get; private set; }
    public float FlyY { get; private set; }

    private void Lean(float deltaTime)
    {
        LeanToSide(deltaTime);
        LeanUp(deltaTime);
        StorePreviousPose();
    }

    private void LeanToSide(float deltaTime)
    {
        // Rotated into the previous frame's axes, so X is sideways movement whatever the heading.
        var delta = Vector3.Transform(CharacterTransform.Position - _transformOldPos, Quaternion.Inverse(_transformOldRotation));
        var degrees = Geometry.ToEuler(Quaternion.Inverse(_transformOldRotation) * CharacterTransform.Rotation).Y;
        // A turn of 9 degrees in one frame gives 0.1 * 10 = 1; 90 degrees or more saturate at 10.
        var byTurn = Math.Clamp(degrees / 90, -1, 1) * TurnStrength;
        var stronger = MathF.Abs(delta.X) > MathF.Abs(byTurn) ? delta.X : byTurn;
        FlyX = Geometry.MoveTowards(FlyX, 0, _setup.DampingX * deltaTime) + stronger * _setup.BlendStrengthX * deltaTime;
        FlyX = Math.Clamp(FlyX, -1, 1);

        var sway = CharacterActor.Transform.LocalPosition.X / FullLeanSway;
        // Squaring with the sign kept softens small sways. With FlyX 0.5 and an actor offset of
        // 0.15, sway is 0.5 and the blend (0.5 - 0.25) / 2 = 0.125.
        CharacterActor.SetFlyBlendX((FlyX - sway * MathF.Abs(sway)) / 2);
    }

    private void LeanUp(float deltaTime)
    {
        var descent = _transformOldPos.Y - CharacterTransform.Position.Y;
        // Descending pushes the value towards 1 and climbing towards -1.
        FlyY =
            MathF.Abs(descent) < MinHeightChange
                ? Geometry.MoveTowards(FlyY, 0, _setup.BlendStrengthY * deltaTime)
                : Math.Clamp(FlyY + _setup.DampingY * deltaTime * MathF.Sign(descent), -1, 1);
        CharacterActor.SetFlyBlendY(FlyY);
    }

    private void StorePreviousPose()
    {
        _transformOldPos = CharacterTransform.Position;
        _transformOldRotation = CharacterTransform.Rotation;
    }
}
