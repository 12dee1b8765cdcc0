/*
 * Checks the values curves give at, between and beyond their keys, and that a cyclic curve has the
 * same slope on both sides of its seam.
 */
namespace Stage.Tests.Animation;

public class CurveTests
{
    /// <summary>
    /// Keys without slopes are flat, which gives 3t² - 2t³ between 0 and 1: 0.15625 at 0.25 and
    /// 0.84375 at 0.75. In the slopes case the curve leaves the first key at 4 and reaches the
    /// second at -4, two apart, so each adds 4 * 2 / 8 = 1 in the middle.
    /// </summary>
    public static TheoryData<string, Curve, float, float> Cases =>
        new()
        {
            { "nothing", new Curve(), 1, 0 },
            { "before the first key", Curve.Linear((1, 5), (2, 7)), 0, 5 },
            { "behind the last key", Curve.Linear((1, 5), (2, 7)), 3, 7 },
            { "a straight line", Curve.Linear((0, 0), (1, 10), (3, 0)), 2, 5 },
            { "flat ends ease in", new Curve(new(0, 0), new(1, 1)), 0.25f, 0.15625f },
            { "keys in any order", new Curve(new(1, 1), new(0, 0)), 0.75f, 0.84375f },
            { "slopes", new Curve(new(0, 0, 0, 4), new(2, 0, -4, 0)), 1, 2 },
            { "just before a step", Curve.Steps((0, 1), (1, 0), (2, 3)), 0.999f, 1 },
            { "on a step", Curve.Steps((0, 1), (1, 0), (2, 3)), 1, 0 },
            { "on the last step", Curve.Steps((0, 1), (1, 0), (2, 3)), 2, 3 },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void A_curve_goes_through_its_keys(string what, Curve curve, float at, float expected)
    {
        Assert.True(MathF.Abs(expected - curve.Evaluate(at)) < 1e-5f, $"{what}: expected {expected}, got {curve.Evaluate(at)}.");
    }

    [Fact]
    public void A_cyclic_curve_is_smooth_at_its_seam()
    {
        // The slope at the seam comes from the neighbours on both sides: from -1 at a quarter
        // before it to 1 at a quarter after it, so 2 / 0.5 = 4.
        var curve = Curve.Cycle((0, 0), (0.25f, 1), (0.5f, 0), (0.75f, -1), (1, 0));
        const float step = 0.001f;

        var slopeAtStart = (curve.Evaluate(step) - curve.Evaluate(0)) / step;
        var slopeAtEnd = (curve.Evaluate(1) - curve.Evaluate(1 - step)) / step;

        Assert.Equal(slopeAtStart, slopeAtEnd, 0.1f);
        Assert.Equal(4, slopeAtStart, 0.1f);
    }
}
