using System.Collections;

namespace Korvat.GUIEngine.Helpers;

/// <summary>
/// Small procedural animations, to be run as coroutines. They use real time, a speed of 1 takes one second, and each ends quietly when
/// its object is destroyed.
/// </summary>
public sealed class GUIAnimation
{
    private const float Overshoot = 50;
    private const float HorizontalDistance = 1300;
    private const float VerticalShowDistance = 700;
    private const float VerticalHideDistance = 1000;
    private const float PulseScale = 1.05f;

    public void PrepareAnimation(SceneObject target) => target.IsActive = false;

    public IEnumerator PlayShowAnim_TOP(SceneObject target) => SlideIn(target, Vector3.UnitY, VerticalShowDistance);

    public IEnumerator PlayShowAnim_BOTTOM(SceneObject target) => SlideIn(target, -Vector3.UnitY, VerticalShowDistance);

    public IEnumerator PlayShowAnim_LEFT(SceneObject target) => SlideIn(target, -Vector3.UnitX, HorizontalDistance);

    public IEnumerator PlayShowAnim_RIGHT(SceneObject target) => SlideIn(target, Vector3.UnitX, HorizontalDistance);

    public IEnumerator PlayHideAnim_TOP(SceneObject target) => SlideOut(target, Vector3.UnitY, VerticalHideDistance);

    public IEnumerator PlayHideAnim_BOTTOM(SceneObject target) => SlideOut(target, -Vector3.UnitY, VerticalHideDistance);

    public IEnumerator PlayHideAnim_LEFT(SceneObject target) => SlideOut(target, -Vector3.UnitX, HorizontalDistance);

    public IEnumerator PlayHideAnim_RIGHT(SceneObject target) => SlideOut(target, Vector3.UnitX, HorizontalDistance);

    public IEnumerator PlayAnim(SceneObject target, Vector3 start, Vector3 end, float speed, Space space) =>
        Animate(
            target,
            speed,
            t =>
            {
                var position = Geometry.Lerp(start, end, MathF.Sqrt(t));
                if (space == Space.World)
                    target.Transform.Position = position;
                else
                    target.Transform.LocalPosition = position;
            }
        );

    public IEnumerator PlayRotation(SceneObject target, Quaternion start, Quaternion end, float speed, Space space) =>
        Animate(
            target,
            speed,
            t =>
            {
                var rotation = Geometry.Blend(start, end, MathF.Sqrt(t));
                if (space == Space.World)
                    target.Transform.Rotation = rotation;
                else
                    target.Transform.LocalRotation = rotation;
            }
        );

    /// <summary>Activates the object and scales it.</summary>
    public IEnumerator PlayScale(SceneObject target, Vector3 start, Vector3 end, float speed)
    {
        target.IsActive = true;
        yield return Animate(target, speed, t => target.Transform.LocalScale = Geometry.Lerp(start, end, MathF.Sqrt(t)));
    }

    public IEnumerator PlayShake(SceneObject target, float speed, float intensity)
    {
        var rest = target.Transform.Position;
        yield return Animate(
            target,
            speed,
            _ => target.Transform.Position = rest + new Vector3(CosmeticRandom.InsideCircle() * intensity, 0)
        );
        target.Transform.Position = rest;
    }

    public IEnumerator PlayPulse(SceneObject target, float speed)
    {
        var normal = target.Transform.LocalScale;
        yield return Animate(target, speed, t => target.Transform.LocalScale = Geometry.Lerp(normal, normal * PulseScale, t));
        yield return Animate(target, speed, t => target.Transform.LocalScale = Geometry.Lerp(normal * PulseScale, normal, t));
    }

    /// <summary>Calls <paramref name="apply"/> once a frame with the progress, which ends on exactly 1.</summary>
    private static IEnumerator Animate(SceneObject target, float speed, Action<float> apply)
    {
        var start = Clock.RealTime;
        for (var t = 0f; t < 1 && target.Exists(); )
        {
            t = MathF.Min(1, (float)(Clock.RealTime - start) * speed);
            apply(t);
            yield return null;
        }
    }

    private IEnumerator SlideIn(SceneObject target, Vector3 edge, float distance)
    {
        var rest = target.Transform.Position;
        target.IsActive = true;
        yield return PlayAnim(target, rest + edge * distance, rest - edge * Overshoot, speed: 4, Space.World);
        yield return PlayAnim(target, rest - edge * Overshoot, rest, speed: 6, Space.World);
    }

    private IEnumerator SlideOut(SceneObject target, Vector3 edge, float distance)
    {
        var rest = target.Transform.Position;
        var turn = rest - edge * Overshoot;
        yield return PlayAnim(target, rest, turn, speed: 5, Space.World);
        yield return PlayAnim(target, turn, turn + edge * distance, speed: 3, Space.World);
    }
}
