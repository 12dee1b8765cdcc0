/*
 * Runs once at start and draws a separate random entry of colors for each renderer, so two
 * renderers of one vehicle can get different pairs; a renderer without a material is logged and
 * skipped.
 */
using Korvat.Logging;
using Stage;

namespace Talvo.Rendering;

/// <summary>Gives each of a vehicle's renderers a random pair of paint colours.</summary>
public sealed class TrafficCarRandomColor : Script
{
    public TrafficCarColor[] colors = [];
    public Renderer?[] renderers = [];

    protected override void OnStart()
    {
        foreach (var renderer in renderers)
        {
            if (renderer?.Material is not { } material)
            {
                Log.Error("The trafficcarrandomcolor script is not set up properly on the object {0}!", Name);
                continue;
            }
            // colors must hold at least one entry as soon as any renderer has a material.
            var paints = colors[CosmeticRandom.Generator.Next(colors.Length)];
            material.Values.Set("_Color1", paints.color1);
            material.Values.Set("_Color2", paints.color2);
        }
    }
}
