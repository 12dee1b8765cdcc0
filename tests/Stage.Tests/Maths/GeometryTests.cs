/*
 * Checks the vector and easing helpers against results worked out independently, mostly with a
 * tolerance for rounding. Directions feeds two tests with awkward cases: straight up and down,
 * exactly opposite, and almost equal to the starting direction.
 */
using System.Numerics;

namespace Stage.Tests;

public class GeometryTests
{
    public static TheoryData<Vector3> Directions => [new(0, 0, 1), new(1, 2, 3), new(0, 1, 0), new(0, -5, 0), new(0, 0.001f, -1)];

    [Theory]
    [MemberData(nameof(Directions))]
    public void Looking_along_a_direction_turns_forward_to_it_and_stays_upright(Vector3 direction)
    {
        var look = Geometry.LookRotation(direction);

        AssertNear(Vector3.Normalize(direction), Vector3.Transform(Vector3.UnitZ, look));
        // A level right axis means no roll. The up axis may lie flat when looking straight up or
        // down, hence the small allowance below zero.
        Assert.Equal(0, Vector3.Transform(Vector3.UnitX, look).Y, 4);
        Assert.True(Vector3.Transform(Vector3.UnitY, look).Y >= -1e-4f);
    }

    [Theory]
    [MemberData(nameof(Directions))]
    public void A_direction_turns_no_further_than_allowed_and_arrives(Vector3 to)
    {
        var from = new Vector3(0, 0, -2);

        var turned = Geometry.RotateTowards(from, to, 0.1f);
        Assert.Equal(2, turned.Length(), 4);
        // The last direction is about 0.001 radians away, less than one step, so the turn has to
        // stop there.
        Assert.Equal(MathF.Min(0.1f, AngleOf(from, to)), AngleOf(from, turned), 3);

        // Forty steps of 0.1 make 4 radians, more than the half turn that the opposite direction
        // needs.
        for (var i = 0; i < 40; i++)
            turned = Geometry.RotateTowards(turned, to, 0.1f);
        AssertNear(Vector3.Normalize(to) * 2, turned);
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.1f)]
    public void A_damped_value_converges_without_overshoot_at_any_frame_rate(float delta)
    {
        var value = 0f;
        var velocity = 0f;
        // Stopping just short of 1 keeps rounding in the summed time from adding a step.
        for (var time = 0f; time < 0.9999f; time += delta)
        {
            var next = Geometry.SmoothDamp(value, 10, ref velocity, 0.5f, delta);
            // The range starts at the previous value, so going back fails as well as overshooting.
            Assert.InRange(next, value, 10);
            value = next;
        }

        // 4 is the elapsed time multiplied by the spring's angular frequency.
        Assert.Equal(10 - 10 * (1 + 4) * MathF.Exp(-4), value, 0.01f);
    }

    [Fact]
    public void Steps_towards_an_end_reach_it_exactly()
    {
        Assert.Equal(0.3f, Geometry.MoveTowards(0.1f, 0.3f, 0.25f));
        Assert.Equal(-0.4f, Geometry.MoveTowards(0.1f, -1, 0.5f));
        Assert.Equal(new(0, 3, 0), Geometry.MoveTowards(new Vector3(0, 1, 0), new(0, 5, 0), 2));
        // A fraction of 2 is limited to 1 and gives the end itself.
        Assert.Equal(0.7f, Geometry.Lerp(0.1f, 0.7f, 2));
    }

    /// <summary>
    /// Rounding can push the dot product just past 1, where Acos would return NaN.
    /// </summary>
    private static float AngleOf(Vector3 a, Vector3 b) =>
        MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(a), Vector3.Normalize(b)), -1, 1));

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"Expected {expected}, got {actual}.");
}
