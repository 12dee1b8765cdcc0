/*
 * Joins three houses into one front: two stand on the ground beside the road, and a third without
 * shops sits above the archway. The arch takes its measures from Vault, so that the opening
 * matches the vault behind it. Arch, spandrels and piers stand out from the houses by Relief, and
 * the left pier is mirrored for the right side.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A palace across the street with a stone archway for the road. The front is at z = 0, centred on x = 0.</summary>
public static class Portal
{
    private const float Left = -11.5f;
    private const float Right = 14.5f;
    private const float Top = 12.5f;
    private const float HalfWidth = 4.1f;
    private const float FrontTop = 7.4f;
    private const float Relief = 0.4f;

    private static readonly StoneArch Arch = new(Vault.HalfWidth, Vault.Springing, Vault.Rise, RingWidth: 0.5f, Stones: 21);

    public static MeshBuilder Build()
    {
        const float corniceBottom = FrontTop - 0.3f;
        var palace = new MeshBuilder();
        // A house runs along z and faces +x. The yaw turns its length towards +x and its front
        // towards -z, so each pose gives the left end of the facade.
        palace.Add(new House(6, -HalfWidth - Left, Top).Build(), Pose.At(Left, 0, 0, yaw: 90));
        palace.Add(new House(6, Right - HalfWidth, Top).Build(), Pose.At(HalfWidth, 0, 0, yaw: 90));
        palace.Add(
            new House(2, HalfWidth * 2, Top - FrontTop + 1.2f) { HasShops = false }.Build(),
            Pose.At(-HalfWidth, FrontTop, -0.3f, yaw: 90)
        );
        palace.Add(Arch.Build(near: -Relief, far: 0));
        // Spandrels are built at z = 0 and have to move forward to be flush with the ring.
        palace.Add(Arch.BuildSpandrels(HalfWidth, corniceBottom), Pose.At(0, 0, -Relief));
        var pier = BuildLeftPier();
        palace.Add(pier).Add(pier, Pose.Mirrored);
        palace.AddBeveledBox(new(-HalfWidth - 0.3f, corniceBottom, -0.65f), new(HalfWidth + 0.3f, FrontTop, 0), bevel: 0.06f, Color.White);
        // The golden block has fixed heights, so it does not follow when the vault's rise changes.
        palace.AddBeveledBox(new(-0.28f, 5.7f, -0.66f), new(0.28f, 6.6f, 0), bevel: 0.08f, StreetColors.Gold);
        return palace;
    }

    private static MeshBuilder BuildLeftPier()
    {
        // Covers the end of the vault's stone base, which would otherwise leave a gap beside the pier.
        const float baseTop = VaultWall.BaseHeight + 0.05f;
        var pier = new MeshBuilder();
        pier.AddBox(
            new(-HalfWidth, 0, -Relief),
            new(-Vault.HalfWidth, Vault.Springing, 0),
            Color.White,
            LagoonAtlas.Masonry.Part(0, 0, 0.4f, 1),
            hasTop: false
        );
        foreach (var (bottom, top) in ((float, float)[])[(0, baseTop), (Vault.Springing - 0.25f, Vault.Springing)])
            pier.AddBeveledBox(
                new(-HalfWidth - 0.1f, bottom, -Relief - 0.12f),
                new(-Vault.HalfWidth + 0.08f, top, 0.1f),
                bevel: 0.05f,
                Color.White
            );
        return pier;
    }
}
