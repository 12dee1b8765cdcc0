/*
 * Checks emission, lifetime, playback and simulation space of a particle system by stepping time
 * and looking at the particles. The constructor leaves the object inactive, because activation
 * starts playback by default and each test first has to finish its setup.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public class ParticleTests : DrawingTest
{
    private readonly ParticleSystem _system;

    public ParticleTests()
    {
        var thing = new SceneObject("sparks");
        thing.Transform.Position = new(0, 0, 20);
        thing.IsActive = false;
        _system = thing.Add<ParticleSystem>();
        _system.SharedMaterial = CreateMaterial("spark", Blending.Additive);
        _system.Settings = new() { Duration = 1, Rate = 10 };
        _system.StartLifetime = 0.5f;
        _system.StartSpeed = 0;
    }

    [Fact]
    public void Particles_are_emitted_at_their_rate_and_expire()
    {
        _system.SceneObject.IsActive = true;

        Run(11, 0.05f);
        // At 10 per second and a life of 0.5 seconds, 10 * 0.5 = 5 particles are alive at once.
        Assert.Equal(5, CountDrawn());
        _system.Stop();
        Run(12, 0.05f);

        Assert.Equal(0, CountDrawn());
        Assert.False(_system.IsPlaying);
    }

    [Fact]
    public void A_burst_comes_once_in_each_round_and_a_system_without_loop_ends()
    {
        _system.Settings = new()
        {
            Duration = 0.2f,
            Rate = 0,
            Bursts = { new(0.1f, 7) },
            Loops = false,
        };
        _system.SceneObject.IsActive = true;

        // 0.15 seconds go past the burst at 0.1. The 0.6 seconds after that would reach further
        // rounds of 0.2 if the system looped.
        Run(3, 0.05f);
        Assert.Equal(7, CountDrawn());
        Run(12, 0.05f);

        Assert.Equal(0, CountDrawn());
        Assert.False(_system.IsPlaying);
    }

    [Fact]
    public void Playing_includes_child_systems_and_deactivating_clears_them()
    {
        _system.PlaysOnEnable = false;
        var child = new SceneObject("child", _system.Transform).Add<ParticleSystem>();
        child.PlaysOnEnable = false;
        _system.SceneObject.IsActive = true;
        Assert.False(child.IsPlaying);

        _system.Play();
        Run(5, 0.05f);
        Assert.True(child.IsPlaying);
        // Switching off must discard both particles and playback; with PlaysOnEnable false,
        // neither system starts by itself when switched on again.
        _system.SceneObject.IsActive = false;
        _system.SceneObject.IsActive = true;

        Assert.False(child.IsPlaying);
        Assert.Equal(0, CountDrawn());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 3)]
    public void Particles_stay_behind_in_the_world_unless_they_are_local(bool isLocal, float x)
    {
        _system.Settings = new()
        {
            Rate = 0,
            Bursts = { new(0, 1) },
            ShapeSize = Vector3.Zero,
            IsLocal = isLocal,
        };
        _system.SceneObject.IsActive = true;
        Run();

        // The particle has no speed and was born at the system's own position, so the centre of
        // the bounds tells whether it moved along: 3 if local, 0 if not.
        _system.Transform.Position += new Vector3(3, 0, 0);
        Run();

        Assert.Equal(x, _system.Bounds.Center.X, 1e-4f);
    }

    private static int CountDrawn()
    {
        Device.Clear();
        // A frame of zero length draws without advancing time; each particle is a quad of 4
        // vertices.
        Run(1, 0);
        return Device.Items.Sum(item => item.Mesh.VertexCount / 4);
    }
}
