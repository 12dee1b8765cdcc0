/*
 * Counts each pigeon's body once and its wing mesh twice, and allows at most 1,600 triangles in
 * total.
 */
using Talvo.Art.Pigeons;

namespace Talvo.Art.Tests;

public sealed class PigeonModelTests
{
    [Fact]
    public void Each_support_pigeon_stays_within_its_triangle_budget() =>
        Assert.All(
            [SupportPigeons.Murtle(), SupportPigeons.Skellow(), SupportPigeons.Pipsa()],
            pigeon => Assert.InRange(pigeon.Body.TriangleCount + 2 * pigeon.Wing.TriangleCount, 1, 1600)
        );
}
