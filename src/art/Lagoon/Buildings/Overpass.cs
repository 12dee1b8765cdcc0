/*
 * Builds the bridge in ten vertical strips, because its underside is curved: each strip adds a
 * piece of the front wall, the trim below it and the vault. UndersideAt gives the height of the
 * curve for both the trim and the vault, so their edges meet. The back wall, the ledge and the
 * roof are straight and follow in one piece each, with AddRoof resting on Top.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>Rooms that bridge a street on a flat arch, spanning <paramref name="Span"/> metres from the origin towards +x.</summary>
public sealed record Overpass(int Facade, float Span, float Width)
{
    /// <summary>Clearance at the sides of the arch.</summary>
    private const float Springing = 4.6f;

    private const float Rise = 1.1f;
    private const float Floor = 6.1f;
    private const float Top = 9.2f;
    private const int Steps = 10;

    public MeshBuilder Build()
    {
        var overpass = new MeshBuilder();
        var wall = LagoonAtlas.UpperFloors(Facade).Part(0, 0.477f, 1, 0.972f);
        for (var step = 0; step < Steps; step++)
        {
            // A strip ends at the same fraction at which the next one begins, so their corners
            // coincide. The fractions also select the strip's share of the texture, which
            // therefore continues across the joints.
            var (from, to) = (step / (float)Steps, (step + 1) / (float)Steps);
            var (left, right) = (from * Span, to * Span);
            var (low, lowNext) = (UndersideAt(from), UndersideAt(to));
            var part = wall.Part(from, 0, to, 1);
            overpass.AddPanel(new(left, Floor, 0), new(right, Floor, 0), new(right, Top, 0), new(left, Top, 0), Color.White, part, rows: 4);
            overpass.AddPanel(new(left, low, 0), new(right, lowNext, 0), new(right, Floor, 0), new(left, Floor, 0), LagoonColors.Trim);
            overpass.AddPanel(
                new(left, low, Width),
                new(right, lowNext, Width),
                new(right, lowNext, 0),
                new(left, low, 0),
                Color.White,
                LagoonAtlas.Masonry.Part(from, 0, to, 0.8f),
                rows: 2
            );
        }
        overpass.AddPanel(
            new(Span, Springing, Width),
            new(0, Springing, Width),
            new(0, Top, Width),
            new(Span, Top, Width),
            LagoonColors.Houses[Facade].Wall
        );
        // This ledge hides the joint between wall and trim at y = 6.1.
        overpass.AddBox(new(0, Floor - 0.15f, -0.12f), new(Span, Floor + 0.03f, 0), LagoonColors.Trim);
        AddRoof(overpass);
        return overpass;
    }

    /// <summary>
    /// Half a sine wave: 4.6 at both ends and 5.7 in the middle. The crown must stay below Floor,
    /// or the trim above it would turn over.
    /// </summary>
    private static float UndersideAt(float t) => Springing + Rise * MathF.Sin(t * MathF.PI);

    private void AddRoof(MeshBuilder overpass)
    {
        overpass.AddBox(new(0, Top, -0.3f), new(Span, Top + 0.16f, Width + 0.3f), LagoonColors.Trim);
        overpass.AddPanel(
            new(0, Top + 0.16f, -0.36f),
            new(Span, Top + 0.16f, -0.36f),
            new(Span, Top + 1.2f, Width / 2),
            new(0, Top + 1.2f, Width / 2),
            Color.White,
            LagoonAtlas.RoofTiles
        );
    }
}
