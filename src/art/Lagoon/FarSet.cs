using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

/// <summary>
/// A backdrop of palaces, domes and a bell tower across the street's far end. It follows the camera and hides roads as they spawn. It is
/// always deep in the fog, so it has little detail.
/// </summary>
public static class FarSet
{
    /// <summary>Distance of the palaces from the camera.</summary>
    public const float Distance = 126;

    private const float Height = 14.5f;

    public static Mesh Build()
    {
        var set = new MeshBuilder();
        var facades = (int[])[4, 1, 6, 2, 0, 5, 3];
        for (var i = 0; i < facades.Length; i++)
            set.Add(
                new House(facades[i], 8, Height + i % 3 * 0.6f) { IsCorner = i is 0 }.Build(),
                Pose.At(-30 + i * 8, -1.1f, Distance, yaw: 90)
            );
        set.Add(new Campanile(30, 6).Build(), Pose.At(5, 0, Distance + 7));
        set.Add(Dome.Build(6.5f, segments: 10), Pose.At(-7, 13, Distance + 9));
        set.Add(Dome.Build(5, segments: 10), Pose.At(14, 12, Distance + 11));
        StreetBaker.BakeStandalone(set);
        return set.ToMesh("lagoon far set");
    }
}
