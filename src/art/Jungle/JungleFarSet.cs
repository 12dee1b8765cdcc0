using Talvo.Art.Jungle.Plants;
using Talvo.Art.Jungle.Props;
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Jungle;

/// <summary>The great pyramid between forest and peaks. It follows the camera and hides roads as they spawn.</summary>
public static class JungleFarSet
{
    /// <summary>Distance of the pyramid's foot from the camera.</summary>
    private const float Distance = 120;

    public static Mesh Build()
    {
        var random = new Random(7);
        var set = new MeshBuilder();
        var pyramid = new Pyramid(HalfWidth: 24, Tiers: 7, TierHeight: 4.6f);
        set.Add(pyramid.Build(), Pose.At(2, -1, Distance + pyramid.HalfWidth));
        foreach (var (x, height) in ((float, float)[])[(-44, 52), (-27, 40), (33, 47), (52, 38)])
            set.Add(Boulder.Build(new(13, height, 8), random), Pose.At(x, 4, Distance + 26));
        StreetBaker.BakeStandalone(set);
        foreach (var x in (ReadOnlySpan<float>)[-64, -51, -38, -25, 28, 41, 54, 67])
            set.Add(Trees.BuildCrown(new(10, 13, 5), JungleColors.Leaves[2], random), Pose.At(x, random.Between(5, 10), Distance + 8));
        return set.ToMesh("jungle far set");
    }
}
