/*
 * Checks when the screen distortion of TalvoPostEffect is drawn, by reading the calls that a
 * RecordingDevice notes in place of a real renderer. SpaceDistorsionPlayer requests the effect,
 * and Draw clears the record, runs one frame and returns the calls of that frame. An undistorted
 * frame is the single call "screen"; a distorted one takes three. Draw itself moves the game on by
 * a frame, which the timed tests have to count.
 */
using Korvat.Core;
using Talvo.Rendering;

namespace Talvo.Tests.Presentation;

public sealed class PostEffectTests : StageTest
{
    private readonly RecordingDevice _device;

    public PostEffectTests()
        : this(new()) { }

    /// <summary>
    /// Takes the device as a parameter so that the same instance reaches both the base constructor
    /// and the field.
    /// </summary>
    private PostEffectTests(RecordingDevice device)
        : base(new() { TestClock = DateTime.UnixEpoch, Renderer = device }) => _device = device;

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Fact]
    public void Distortion_lasts_for_the_longest_requested_duration()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.SceneObject.Add<TalvoPostEffect>();
        var player = new SceneObject("Explosion").Add<SpaceDistorsionPlayer>();
        Run(2);
        Assert.Equal(["screen"], Draw());

        // The longest request stands in the middle, so neither the first nor the last one can
        // decide the end by its position.
        foreach (var duration in (float[])[0.1f, 0.5f, 0.2f])
        {
            player.effectDuration = duration;
            player.Play();
        }
        Assert.Equal(["Distorsion", "Undistorted", "Undistorted > screen"], Draw());
        // With the frames that Draw runs, this reaches frame 24, about 0.48 s and still within 0.5
        // s. The last Draw is frame 27, about 0.54 s.
        Run(22);
        Assert.Equal(["Distorsion", "Undistorted", "Undistorted > screen"], Draw());
        Run(2);
        Assert.Equal(["screen"], Draw());
        // Once the effect is over, the camera must render straight to the screen again.
        Assert.Null(camera.Target);
    }

    [Fact]
    public void A_reused_effect_distorts_the_frame_again()
    {
        new SceneObject("Camera").Add<Camera>().SceneObject.Add<TalvoPostEffect>();
        // Inactive at first, so that playOnStart and the duration are set before the first
        // activation.
        var effect = new SceneObject("Shock wave") { IsActive = false };
        var player = effect.Add<SpaceDistorsionPlayer>();
        (player.playOnStart, player.effectDuration) = (true, 0.1f);
        for (var use = 0; use < 2; use++)
        {
            effect.IsActive = true;
            Assert.Contains("Distorsion", Draw());
            effect.IsActive = false;
            // About 0.2 s, enough to outlast the 0.1 s effect before it is used again.
            Run(10);
            Assert.Equal(["screen"], Draw());
        }
    }

    [Fact]
    public void Low_quality_disables_distortion()
    {
        // The level is set before the camera gets its effect, which must then remove itself.
        ServiceLocator.Bind<QualityManager>(quality => quality.SetQualityLevel(QualityManager.eQualityLevel.Low, true));
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.SceneObject.Add<TalvoPostEffect>();
        new SceneObject("Explosion").Add<SpaceDistorsionPlayer>().Play();
        Run();
        Assert.Equal(["screen"], Draw());
        Assert.Null(camera.SceneObject.Get<TalvoPostEffect>());
    }

    private List<string> Draw()
    {
        _device.Clear();
        Run();
        return _device.Calls;
    }
}
