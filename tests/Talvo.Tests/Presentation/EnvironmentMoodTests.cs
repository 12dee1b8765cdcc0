/*
 * Checks how EnvironmentMoodSetter applies a preset to fog, sky, water, curvature and clip
 * distance, and how triggers blend between two presets. The constructor binds the curve service,
 * gives the setter its presets, initialises it with a camera and applies preset 0, so a test
 * starts in the noon mood. Results are read from shared state: Graphics, Shader.Globals and the
 * ServiceLocator, which Dispose flushes so that bindings do not reach the next test.
 */
using System.Numerics;
using Korvat.Core;
using Talvo.MoodSetting;
using Talvo.Rendering;

namespace Talvo.Tests.Presentation;

public sealed class EnvironmentMoodTests : StageTest
{
    private readonly EnvironmentMoodSetter _setter;
    private readonly Material _noonSky = new(new()) { Name = "Noon" };

    public EnvironmentMoodTests()
    {
        ServiceLocator.Bind<ShaderCurve>(BindType.Lazy);
        _setter = new SceneObject("Moods").Add<EnvironmentMoodSetter>();
        _setter.presets =
        [
            new()
            {
                Environment_FogNear = 30,
                Environment_FarClipDistance = 320,
                Environment_SkydomeMaterial = _noonSky,
                Water_MainVelocity = new(0.01f, -0.01f),
                Curve_Start = 6,
                Curve_OffsetRangeLeft = new(-9, -5),
                Curve_OffsetRangeRight = new(5, 9),
            },
            new() { Environment_FogNear = 10, Environment_FarClipDistance = 200 },
        ];
        _setter.Init(new SceneObject("Camera").Add<Camera>());
        _setter.ApplyPreset(0);
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Fact]
    public void A_mood_sets_fog_sky_curvature_and_far_clip_distance()
    {
        Assert.Equal((30, _noonSky), (Graphics.FogStart, Graphics.SkyMaterial));
        Assert.Equal(320, ServiceLocator.Get<QualityManager>().GetAdjustedFarClipPlane());
        var curve = ServiceLocator.Get<ShaderCurve>();
        Assert.Equal((6, true), (curve.GetCurveStart(), curve.IsOffsetAnimating()));

        // A non-zero offset is set first, so that the zero read below proves the reset. Applying
        // preset 1 while the curve is disabled must not start the animation again.
        curve.SetOffsets(3, 0, 0);
        _setter.DisableShaderCurve(resetCurveParams: true);
        _setter.ApplyPreset(1);
        Assert.Equal((Vector3.Zero, false), (curve.GetOffsets(), curve.IsOffsetAnimating()));

        _setter.EnableShaderCurve();
        Assert.True(curve.IsOffsetAnimating());

        curve.SetOffsets(3, 0, 0);
        _setter.DeInit();
        Assert.Equal((Vector3.Zero, false), (curve.GetOffsets(), curve.IsOffsetAnimating()));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Water_scrolling_is_frame_rate_independent(int rate)
    {
        Run(2);
        var before = Shader.Globals.GetVector("_Water_MainTexTiling");
        // The frame count times the step makes one second at either rate. The velocity of 0.01
        // counts per 1/60 s, so the drift is 0.01 * 60 = 0.6.
        Run(rate, 1f / rate);

        var drift = Shader.Globals.GetVector("_Water_MainTexTiling") - before;
        Assert.Equal((0.6f, -0.6f), (MathF.Round(drift.Z, 3), MathF.Round(drift.W, 3)));
    }

    [Fact]
    public void A_mood_actor_blends_smoothly_to_another_mood_and_back()
    {
        var trigger = Place("Trigger", 0).Add<MoodSetterTrigger>();
        trigger.newMoodIndex = 1;
        var end = Place("End", 100).Add<MoodSetterTrigger>();
        end.restoreMood = true;
        var runner = Place("Runner", 0);
        runner.Add<RigidBody>();
        // The runner already stands in the trigger but has no MoodSetterActor yet, so the fog must
        // stay at 30.
        Run(5);
        Assert.Equal(30, Graphics.FogStart);

        runner.Add<MoodSetterActor>();
        // Leaving and coming back makes the runner enter the trigger anew, this time as an actor.
        GoTo(50);
        GoTo(0);
        Run(25);
        Assert.True(_setter.IsInBlendedPreset);
        // About halfway through the blend, the fog is near the middle of 30 and 10, which is 20.
        Assert.InRange(Graphics.FogStart, 18, 22);

        Run(30);
        var seen = new List<float> { Graphics.FogStart };
        GoTo(100);
        for (var frame = 0; frame < 60; frame++)
        {
            Run();
            seen.Add(Graphics.FogStart);
        }
        // The way back covers about 20 units of fog in 60 frames; a limit of 0.5 between samples
        // rules out a jump.
        Assert.All(seen.Zip(seen.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, -0.5f, 0.5f));
        Assert.Equal(30, seen[^1]);
        Assert.False(_setter.IsInBlendedPreset);
        Assert.Same(_noonSky, Graphics.SkyMaterial);

        void GoTo(float z)
        {
            runner.Transform.Position = new(0, 0, z);
            Run();
        }
    }

    private static SceneObject Place(string name, float z)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = new(0, 0, z);
        sceneObject.Add<BoxCollider>();
        return sceneObject;
    }
}
