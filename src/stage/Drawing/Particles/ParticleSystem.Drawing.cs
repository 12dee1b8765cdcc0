/*
 * Turns the live particles into bounds, camera-facing quads or mesh draws. WriteQuads and
 * DrawMeshes walk the same list and use PositionOf, SizeAt and ColorAt to turn a particle's stored
 * state and age into a world position, a size factor and a colour. None of this changes a
 * particle.
 */
using System.Numerics;

namespace Stage;

public sealed partial class ParticleSystem
{
    private static readonly ShaderId ColorId = "_Color";
    private static readonly ShaderValues MeshValues = new();

    /// <summary>
    /// Pads the box around the particle centres by the largest size plus stretch, since a quad
    /// reaches beyond its centre. Without particles, the base bounds apply.
    /// </summary>
    public override Bounds Bounds
    {
        get
        {
            if (_particles.Count == 0)
                return base.Bounds;
            var (low, high, size) = (PositionOf(_particles[0]), PositionOf(_particles[0]), 0f);
            foreach (var particle in _particles)
            {
                var position = PositionOf(particle);
                low = Vector3.Min(low, position);
                high = Vector3.Max(high, position);
                size = MathF.Max(size, particle.Size.Length() + particle.Velocity.Length() * Settings.Stretch);
            }
            return new((low + high) / 2, (high - low) / 2 + new Vector3(size));
        }
    }

    internal override void WriteQuads(QuadBatch batch)
    {
        // PositionOf already returns world positions, so the matrix that the batcher set for this
        // renderer must not apply again.
        batch.LocalToWorld = Matrix4x4.Identity;
        var camera = batch.Camera;
        // The first three rows of the camera's matrix are its axes in the world.
        var (right, up, forward) = (
            new Vector3(camera.M11, camera.M12, camera.M13),
            new Vector3(camera.M21, camera.M22, camera.M23),
            new Vector3(camera.M31, camera.M32, camera.M33)
        );
        foreach (var particle in _particles)
        {
            var (across, along) = (right, up);
            var size = new Vector2(particle.Size.X, particle.Size.Y) * SizeAt(particle);
            var velocity = Settings.Stretch > 0 ? VelocityOf(particle) : default;
            // Without stretch, or when a particle flies along the view direction, the cross
            // product is about zero and cannot be normalized, so the quad keeps the camera's axes.
            if (Vector3.Cross(velocity, forward) is var aside && aside.LengthSquared() > 1e-6f)
            {
                (across, along) = (Vector3.Normalize(aside), Vector3.Normalize(velocity));
                // A speed of 4 with a Stretch of 0.5 adds 2 to the length.
                size.Y += velocity.Length() * Settings.Stretch;
            }
            var (position, x, y) = (PositionOf(particle), across * size.X / 2, along * size.Y / 2);
            batch.Add(position - x - y, position - x + y, position + x + y, position + x - y, new(0, 0, 1, 1), ColorAt(particle));
        }
    }

    /// <summary>Draws mesh particles with one draw call each.</summary>
    internal void DrawMeshes(IRenderDevice device)
    {
        if (!Settings.Mesh.Exists())
            return;
        MeshValues.CopyFrom(OverridesIfAny);
        foreach (var particle in _particles)
        {
            // Overwrites the colour in the one shared instance, so the other overrides need
            // copying only once, before the loop.
            MeshValues.Set(ColorId, ColorAt(particle));
            var pose =
                Matrix4x4.CreateScale(particle.Size * SizeAt(particle))
                * Matrix4x4.CreateFromQuaternion(Transform.Rotation)
                * Matrix4x4.CreateTranslation(PositionOf(particle));
            device.Draw(new(Settings.Mesh, EffectiveMaterial!, MeshValues, pose, null));
        }
    }

    private Vector3 PositionOf(in Particle particle) => Settings.IsLocal ? Transform.ToWorldPoint(particle.Position) : particle.Position;

    /// <summary>
    /// Rotates only, so the emitter's scale does not affect the velocity.
    /// </summary>
    private Vector3 VelocityOf(in Particle particle) =>
        Settings.IsLocal ? Vector3.Transform(particle.Velocity, Transform.Rotation) : particle.Velocity;

    private float SizeAt(in Particle particle)
    {
        if (Settings.Sizes is not { Length: > 0 } sizes)
            return 1;
        var (before, after, fraction) = Between(particle, sizes.Length);
        return Geometry.Lerp(sizes[before], sizes[after], fraction);
    }

    private Color ColorAt(in Particle particle)
    {
        if (Settings.Colors is not { Length: > 0 } colors)
            return new(1, 1, 1);
        var (before, after, fraction) = Between(particle, colors.Length);
        return Geometry.Lerp(colors[before], colors[after], fraction);
    }

    /// <summary>Returns the two evenly spaced keys around a particle's age, and the fraction between them.</summary>
    private static (int Before, int After, float Fraction) Between(in Particle particle, int count)
    {
        // With 3 keys, an age of 0.75 in a lifetime of 1 gives 1.5: keys 1 and 2, halfway between.
        // A single key gives index 0 for both.
        var at = particle.Age / particle.Lifetime * (count - 1);
        var before = (int)at;
        return (before, Math.Min(before + 1, count - 1), at - before);
    }
}
