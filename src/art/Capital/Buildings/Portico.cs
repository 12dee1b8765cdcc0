/*
 * Builds a portico mesh from the ground up: steps, columns on the top step, an entablature and,
 * unless HasPediment is off, a pediment. Build works out the shared heights and passes its one
 * MeshBuilder to AddStep and AddPediment, which add to it in place. Height ends at the top of the
 * entablature, so a pediment rises above it by a fifth of Length.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Buildings;

/// <summary>Steps, a row of columns and an entablature in front of a wall at x = 0. It faces +x and runs along z from the origin.</summary>
public sealed record Portico(float Length, float Height, int Columns)
{
    public const float Depth = 2;

    private const int Steps = 3;
    private const float StepHeight = 0.2f;
    private const float StepDepth = 0.3f;
    private const float EntablatureHeight = 1.1f;

    public bool HasPediment { get; init; } = true;

    public MeshBuilder Build()
    {
        const float floor = Steps * StepHeight;
        var portico = new MeshBuilder();
        var (radius, architrave) = (Height * 0.04f, Height - EntablatureHeight);
        // Going up, the front edges lie at x = 2.6, 2.3 and 2.0 and the tops at 0.2, 0.4 and 0.6.
        // The last step thus ends at Depth and at the floor height on which the columns stand.
        for (var step = 0; step < Steps; step++)
            AddStep(portico, edge: Depth + (Steps - 1 - step) * StepDepth, top: (step + 1) * StepHeight);
        var column = Column.Build(architrave - floor, radius);
        var margin = radius * 1.5f;
        // Needs at least two columns, as the divisor is Columns - 1. With 8, the shares run from 0
        // through 1/7 to 1, which puts the outer columns a margin inside both ends.
        for (var i = 0; i < Columns; i++)
            portico.Add(column, Pose.At(Depth - margin, floor, float.Lerp(margin, Length - margin, i / (Columns - 1f))));
        portico.AddMoulding([new(0, architrave), new(Depth, architrave)], from: 0, to: Length, CapitalColors.Stone);
        portico.AddFront(left: 0, right: Depth, architrave, Height, z: 0, Color.White, CapitalAtlas.Frieze.Part(0, 0, 0.5f, 1));
        foreach (var (from, to) in AxisAlignedShapes.Sections(0, Length))
            portico.AddSide(from, to, architrave, Height, x: Depth, Color.White, CapitalAtlas.Frieze);
        if (HasPediment)
            AddPediment(portico);
        return portico;
    }

    private void AddStep(MeshBuilder portico, float edge, float top)
    {
        var bottom = top - StepHeight;
        portico.AddMoulding([new(edge, bottom), new(edge, top), new(0, top)], from: 0, to: Length, CapitalColors.Stone);
        portico.AddFront(left: 0, right: edge, bottom, top, z: 0, CapitalColors.Stone, UvArea.Plain);
        portico.AddPanel(
            new(edge, bottom, Length),
            new(0, bottom, Length),
            new(0, top, Length),
            new(edge, top, Length),
            CapitalColors.Stone
        );
    }

    private void AddPediment(MeshBuilder portico)
    {
        const float overhang = 0.3f;
        var rise = Length * 0.2f;
        var pediment = new MeshBuilder();
        pediment.AddExtrusion(
            [new(-overhang, 0), new(Length + overhang, 0), new(Length / 2, rise)],
            near: 0,
            far: Depth + overhang,
            CapitalColors.Stone,
            CapitalColors.Slate
        );
        pediment.AddBall(new(Length / 2, rise * 0.4f, 0), new(rise * 0.24f, rise * 0.24f, 0.1f), StreetColors.Gold, segments: 6, rings: 4);
        // The gable is modelled across x and extruded along z, so it is turned to run along the
        // wall. Its face lands at x = 2.3, and its depth of 2.3 reaches back to the wall.
        portico.Add(pediment, Pose.At(Depth + overhang, Height, 0, yaw: -90));
    }
}
