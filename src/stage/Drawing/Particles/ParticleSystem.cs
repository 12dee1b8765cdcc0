/*
 * Simulates particles on the CPU. While activated, a system is registered with AnimationWorld, and
 * each Advance first moves the existing particles, then emits new ones through EmitUntil and Emit.
 * Emission depends on _time, the position in the current cycle, and on _due, the particles still
 * owed. Stopping ends only the emission, while deactivation also discards the particles.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A particle emitter. The start values may change during playback.</summary>
public sealed partial class ParticleSystem : QuadRenderer, IAnimated
{
    private const float PrewarmStep = 0.05f;
    /// <summary>
    /// Scratch list shared by all systems. Play iterates over it, so nothing that PlaySelf calls
    /// may refill it.
    /// </summary>
    private static readonly List<ParticleSystem> InChildren = [];

    /// <summary>
    /// In no lasting order, because Move fills gaps with the last particle.
    /// </summary>
    private readonly List<Particle> _particles = [];
    private float _time;
    /// <summary>
    /// Keeps the fraction between steps. At a Rate of 10 and steps of 0.016 s, each step adds 0.16,
    /// so the seventh emits the first particle.
    /// </summary>
    private float _due;

    public ParticleSettings Settings { get; set; } = new();

    /// <summary>True until stopped or, without looping, until the last particle has died.</summary>
    public bool IsPlaying { get; private set; }
    public bool PlaysOnEnable { get; set; } = true;
    public bool IgnoresTimeScale { get; set; }

    /// <summary>Starts a looping system as if it had already run for one particle lifetime.</summary>
    public bool Prewarm { get; set; }

    /// <summary>In seconds.</summary>
    public float StartLifetime { get; set; } = 1;
    public float StartSpeed { get; set; } = 1;
    public Vector3 StartSize { get; set; } = Vector3.One;

    /// <summary>Plays this system and those on its descendants. Systems that are already playing are not restarted.</summary>
    public void Play()
    {
        SceneObject.GetAllInChildren(InChildren);
        foreach (var system in InChildren)
            system.PlaySelf();
    }

    /// <summary>Stops emitting; existing particles live out their lifetime.</summary>
    public void Stop() => IsPlaying = false;

    void IAnimated.Advance() => Advance(IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta);

    internal override void OnActivated()
    {
        base.OnActivated();
        AnimationWorld.Add(this);
        if (PlaysOnEnable)
            PlaySelf();
    }

    internal override void OnDeactivated()
    {
        base.OnDeactivated();
        AnimationWorld.Remove(this);
        _particles.Clear();
        IsPlaying = false;
    }

    private void PlaySelf()
    {
        if (IsPlaying || !IsActivated)
            return;
        IsPlaying = true;
        _time = _due = 0;
        if (!Prewarm || !Settings.Loops)
            return;
        // Runs the simulation in coarse steps, about 20 for a lifetime of 1, so that particles of
        // all ages exist at the start.
        for (var time = 0f; time < StartLifetime; time += PrewarmStep)
            Advance(PrewarmStep);
    }

    private void Advance(float step)
    {
        // Runs even when stopped, so that remaining particles age and die. It precedes emission,
        // so new particles keep age 0 until the next step.
        Move(step);
        while (IsPlaying && step > 0 && _time < Settings.Duration)
        {
            // Splits the step at the end of the cycle. With a Duration of 1, a _time of 0.9 and a
            // step of 0.3, it emits for 0.1, wraps to 0 and emits for 0.2.
            var part = MathF.Min(step, Settings.Duration - _time);
            step -= part;
            EmitUntil(_time + part);
            if (Settings.Loops && _time >= Settings.Duration)
                _time = 0;
        }
        if (_particles.Count == 0 && _time >= Settings.Duration)
            IsPlaying = false;
    }

    private void Move(float step)
    {
        // The acceleration is given in world space, so local simulation needs it turned back by
        // the inverse rotation.
        var acceleration = Settings.IsLocal
            ? Vector3.Transform(Settings.Acceleration, Quaternion.Conjugate(Transform.Rotation))
            : Settings.Acceleration;
        // Runs backwards because a dead particle is replaced by the last one, which has then
        // already been moved.
        for (var at = _particles.Count - 1; at >= 0; at--)
        {
            ref var particle = ref CollectionsMarshal.AsSpan(_particles)[at];
            particle.Age += step;
            particle.Velocity += acceleration * step;
            particle.Position += particle.Velocity * step;
            if (particle.Age < particle.Lifetime)
                continue;
            particle = _particles[^1];
            _particles.RemoveAt(_particles.Count - 1);
        }
    }

    private void EmitUntil(float time)
    {
        _due += Settings.Rate * (time - _time);
        // The interval includes its start but not its end, so a burst on the border of two steps
        // fires once.
        foreach (var burst in Settings.Bursts)
            if (burst.At >= _time && burst.At < time)
                _due += burst.Count;
        _time = time;
        for (; _due >= 1; _due--)
            Emit();
    }

    private void Emit()
    {
        var (position, direction) = ChooseStart();
        // World-space particles are converted once, at birth, and no longer follow the emitter
        // afterwards.
        if (!Settings.IsLocal)
        {
            position = Transform.ToWorldPoint(position);
            direction = Vector3.Transform(direction, Transform.Rotation);
        }
        _particles.Add(new(position, direction * StartSpeed, StartSize, 0, StartLifetime));
    }

    private (Vector3 Position, Vector3 Direction) ChooseStart()
    {
        var size = Settings.ShapeSize;
        switch (Settings.Shape)
        {
            case ParticleShape.Cone:
                var aside = CosmeticRandom.InsideCircle();
                // The same offset sets position and tilt: the centre emits straight ahead, the rim
                // leans outward. At 45 degrees, an offset of length 1 gives a slope of 1.
                var slope = aside * MathF.Tan(Settings.ConeAngle * MathF.PI / 180);
                return (new(aside * size.X, 0), Vector3.Normalize(new(slope, 1)));
            case ParticleShape.Box:
                return (new Vector3(Half(), Half(), Half()) * size, Vector3.UnitZ);
            default:
                var inside = CosmeticRandom.InsideSphere();
                // A zero vector has no direction to normalize, so the exact centre emits upward.
                return (inside * size.X, inside == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(inside));
        }

        static float Half() => CosmeticRandom.Generator.NextSingle() - 0.5f;
    }
}
