/*
 * Checks that a benchmark score picks the quality level, and that the level decides the far plane,
 * post effects and graphics settings.
 */
using Talvo.Rendering;

namespace Talvo.Tests.Presentation;

public sealed class QualityManagerTests : StageTest
{
    private readonly QualityManager _quality = new();

    /// <summary>
    /// The switch lies between 51 and 52. The lower level cuts the preferred far plane to 70 * 0.7
    /// = 49, and a score that is not a number falls to that level as well.
    /// </summary>
    [Theory]
    [InlineData(52, 70, "Nice", true)]
    [InlineData(51, 49, "Fast", false)]
    [InlineData(float.NaN, 49, "Fast", false)]
    public void The_benchmark_score_selects_the_quality_level(float score, int far, string level, bool hasEffects)
    {
        _quality.SetPreferredFarClipPlane(70);
        _quality.SetQualityByBenchmarkScore(score);

        Assert.Equal(far, _quality.GetAdjustedFarClipPlane());
        Assert.Equal(level, QualityManager.QualityLevelAsText(_quality.GetQualityLevel()));
        Assert.Equal(hasEffects, _quality.IsPostEffectAllowed());
        Assert.Equal(hasEffects ? (1, 0) : (0, 2), (Graphics.QualityLevel, Graphics.TextureMipLimit));
    }
}
