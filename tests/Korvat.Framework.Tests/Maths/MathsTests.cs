/*
 * Pins down the numeric rules of the maths helpers: comparisons with a tolerance, ranges, Gaussian
 * samples, hashes, vectors, splines and noise. The tests share no state, and the random one uses a
 * fixed seed so that its result repeats. Vector3 is aliased to the System.Numerics type that the
 * splines take, so the vectors of Korvat.Maths are written with their full names.
 */
using Korvat.Json;
using Korvat.Maths;
using Korvat.Utils;
using Vector3 = System.Numerics.Vector3;

namespace Korvat.Tests;

public class MathsTests
{
    [Fact]
    public void Comparisons_allow_less_than_the_tolerance()
    {
        // A difference equal to the tolerance already counts as unequal.
        Assert.False(MathUtils.Approximately(0, 0.0004f, 0.0004f));
        Assert.False(MathUtils.ApproxStrictlyGreater(1.0003f, 1));
        Assert.True(MathUtils.ApproxOrGreater(0.9997f, 1));
        Assert.False(MathUtils.ApproxOrLess(1.001f, 1));
        Assert.True(MathUtils.ApproxStrictlyLess(0.999f, 1));
        // The bounds come with the larger one first; the result is 3, where Math.Clamp would
        // throw.
        Assert.Equal(3, MathUtils.Clamp(5, 3, 1));
        // Maps 4 to 10 and 5 to 20, then continues the line beyond the range, so 6 gives 30. The
        // next call has a source range too narrow to divide by and must throw.
        Assert.Equal(30, MathUtils.Lerp(10, 20, 4, 5, 6));
        Assert.Throws<ArgumentException>(() => MathUtils.Lerp(10, 20, 4, 4.0001f, 6));
    }

    /// <summary>
    /// Ranges that merely touch at 1 intersect when closed but not when open. An overlap of 0.0001
    /// lies within the tolerance and counts as touching. The fourth row passes both ranges with
    /// their ends reversed, which must not matter.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 2, true, true)]
    [InlineData(0, 1, 1, 2, false, false)]
    [InlineData(0, 1, 0.9999f, 2, false, false)]
    [InlineData(1, 0, 2, 0.5f, false, true)]
    [InlineData(0, 1, 1.1f, 2, true, false)]
    public void Ranges_intersect_according_to_their_bounds(float u0, float u1, float v0, float v1, bool areClosed, bool intersect) =>
        Assert.Equal(intersect, MathUtils.RangesIntersect(u0, u1, v0, v1, areClosed));

    [Fact]
    public void Normal_samples_have_their_mean_and_spread()
    {
        var random = new Random(1);
        var samples = Enumerable.Range(0, 20_000).Select(_ => MathUtils.SampleGaussian(random, 5, 2)).ToList();

        // With 20,000 samples and a spread of 2, the mean typically strays by about 2 / √20000 ≈
        // 0.014, so 0.1 leaves ample room.
        Assert.Equal(5, samples.Average(), 0.1);
        Assert.Equal(2, Math.Sqrt(samples.Average(sample => Math.Pow(sample - 5, 2))), 0.1);
    }

    [Fact]
    public void Different_pairs_have_different_hashes()
    {
        // 41 small numbers and the two int extremes make 43 values and 1849 ordered pairs. A
        // collision would shrink the set, and so would a hash that ignores the order of its
        // arguments.
        var numbers = Enumerable.Range(-20, 41).Append(int.MinValue).Append(int.MaxValue).ToList();
        var hashes = numbers.SelectMany(a => numbers.Select(b => NumericUtils.HashInts(a, b))).ToHashSet();

        Assert.Equal(numbers.Count * numbers.Count, hashes.Count);
        Assert.Equal(0, NumericUtils.HashInts(0, 0));
        Assert.NotEqual(NumericUtils.HashShorts(-1, 0), NumericUtils.HashShorts(0, -1));
    }

    /// <summary>
    /// Axes are compared by absolute value and ties are combined: (2, -2, 1) gives XY, while a zero
    /// vector gives None.
    /// </summary>
    [Theory]
    [InlineData(2, -2, 1, Axis.XY)]
    [InlineData(0, 0, 0, Axis.None)]
    [InlineData(0, 0, 3, Axis.Z)]
    [InlineData(1, 1, 2, Axis.Z)]
    [InlineData(2, 1, 2, Axis.XZ)]
    [InlineData(1, 2, 2, Axis.YZ)]
    [InlineData(-1, 1, 1, Axis.XYZ)]
    [InlineData(3, 1, 2, Axis.X)]
    [InlineData(1, 3, 2, Axis.Y)]
    public void A_vector_knows_its_strongest_axis(float x, float y, float z, Axis expected) =>
        Assert.Equal(expected, new Korvat.Maths.Vector3(x, y, z).StrongestAxis());

    [Fact]
    public void A_vector_has_a_json_form()
    {
        var vector = new Korvat.Maths.Vector3(1, 2.5f, -3);

        Assert.Equal("(1,2.5,-3)", vector.ToString());
        Assert.Equal("""{"x":1,"y":2.5,"z":-3}""", vector.ToJObject().ToJson());
        Assert.Equal(vector, new(vector.ToJObject()));
        Assert.Equal(vector, new(vector.ToJArray()));
        Assert.Throws<ArgumentException>(() => new Korvat.Maths.Vector2(JsonParser.ParseObject("""{"x":1}""")));
    }

    [Fact]
    public void A_spline_passes_through_its_points()
    {
        Vector3[] points = [new(0, 0, 9), new(1, 2, 9), new(3, 1, 9), new(4, 5, 9), new(8, 0, 9)];
        var spline = new CatmullRomSpline(points);

        Assert.Equal(4, spline.SectionCount);
        // GetPoint counts from the second point and stops at the second to last, so 10 is held at
        // points[3]; the outermost points merely shape the curve. Evaluate2D instead spreads 0 to
        // 1 over all four sections, so 0.25 lands on points[1], and it sets Z to 0.
        Assert.Equal([points[1], points[2], points[3], points[3]], new float[] { 0, 1, 2, 10 }.Select(t => spline.GetPoint(t)));
        Assert.Equal(points.Select(point => point with { Z = 0 }), new[] { 0, 0.25f, 0.5f, 0.75f, 1 }.Select(t => spline.Evaluate2D(t)));
        // Halfway, the weights are (-1, 9, 9, -1) / 16: x = (0 + 9 + 27 - 4) / 16 = 2 and y = (-1
        // + 9 + 18 - 2) / 16 = 1.5.
        Assert.Equal(new Vector3(2, 1.5f, 9), CatmullRomSpline.Evaluate(new(0, 1, 9), new(1, 1, 9), new(3, 2, 9), new(4, 2, 9), 0.5f));
        Assert.Throws<ArgumentOutOfRangeException>(() => new CatmullRomSpline(new List<Vector3> { Vector3.One }).GetPoint(0));
    }

    [Fact]
    public void Noise_is_smooth_and_zero_at_integer_coordinates()
    {
        Assert.Equal(0, Perlin.Noise(3, -4, 5));
        // The noise repeats after 256 units. The tolerance is needed because 256.3f holds its
        // fraction less exactly than 0.3f.
        Assert.Equal(Perlin.Noise(0.3f, 1.2f), Perlin.Noise(256.3f, 1.2f), 1e-3f);
        var before = Perlin.Fbm(0, 0.4f, 0.7f, 3);
        var extent = 0f;
        for (var x = 0.01f; x < 20; x += 0.01f)
        {
            var here = Perlin.Fbm(x, 0.4f, 0.7f, 3);
            Assert.InRange(here - before, -0.05f, 0.05f);
            extent = Math.Max(extent, Math.Abs(here));
            before = here;
        }
        // Rules out a constant function, which would pass the step check in the loop.
        Assert.InRange(extent, 0.2f, 1);
    }
}
