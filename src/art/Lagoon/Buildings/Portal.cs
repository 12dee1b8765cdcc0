using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A palace across the street with a white archway for the road. The front is at z = 0, centred on x = 0.</summary>
public static class Portal
{
    private const float Left = -11.5f;
    private const float Right = 14.5f;
    private const float Top = 12.5f;
    private const float Half = 4.1f;
    private const float FrontTop = 7.4f;
    private const int Steps = 10;

    public static MeshBuilder Build()
    {
        var palace = new MeshBuilder();
        palace.Add(new House(6, -Half - Left, Top).Build(), Pose.At(Left, 0, 0, yaw: 90));
        palace.Add(new House(6, Right - Half, Top).Build(), Pose.At(Half, 0, 0, yaw: 90));
        palace.Add(new House(2, Half * 2, Top - FrontTop + 1.2f) { HasShops = false }.Build(), Pose.At(-Half, FrontTop, -0.3f, yaw: 90));
        for (var step = 0; step < Steps; step++)
            AddFront(palace, Vault.ArchAt(step / (float)Steps), Vault.ArchAt((step + 1) / (float)Steps));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var (inner, outer) = (side * Vault.HalfWidth, side * (Half + 0.1f));
            palace.AddBox(
                new(MathF.Min(inner, outer), 0, -0.45f),
                new(MathF.Max(inner, outer), Vault.Springing, 0),
                LagoonColors.Trim,
                hasTop: false
            );
            palace.AddBeveledBox(
                new(MathF.Min(inner, outer) - 0.1f, Vault.Springing, -0.55f),
                new(MathF.Max(inner, outer) + 0.1f, Vault.Springing + 0.22f, 0),
                0.05f,
                Color.White
            );
        }
        palace.AddBeveledBox(new(-Half - 0.3f, FrontTop - 0.3f, -0.65f), new(Half + 0.3f, FrontTop, 0), 0.06f, Color.White);
        palace.AddBeveledBox(new(-0.34f, 5.4f, -0.62f), new(0.34f, 6.5f, 0), 0.08f, StreetColors.Gold);
        return palace;
    }

    /// <summary>Adds one segment of the white wall around the arch and of its soffit.</summary>
    private static void AddFront(MeshBuilder palace, Vector3 left, Vector3 right)
    {
        var front = new Vector3(0, 0, -0.4f);
        var top = FrontTop - 0.3f;
        palace.AddPanel(
            left + front,
            right + front,
            new Vector3(right.X, top, 0) + front,
            new Vector3(left.X, top, 0) + front,
            LagoonColors.Trim
        );
        palace.AddPanel(right + front, left + front, left, right, LagoonColors.Trim.Times(0.8f));
    }
}
