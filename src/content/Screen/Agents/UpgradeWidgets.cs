using Korvat.GUIEngine;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Agents;

/// <summary>The widgets that rank-ups and skill upgrades share.</summary>
internal static class UpgradeWidgets
{
    /// <summary>One chip for each part of a price, above a sheet's button.</summary>
    public static void CostRow<TRow>(this Widget sheet, ModelBinding<TRow> prices, Func<TRow, (DataField Icon, DataField Amount)> fields) =>
        sheet
            .HorizontalList(prices, Bottom(0, 248, 984, 132))
            .Entry(432, 132, (entry, row) => entry.CostChip(fields(row).Icon, fields(row).Amount, entry.Area));

    /// <summary>Sparkles that burst from the widget's centre again and again.</summary>
    public static void Twinkling(this Widget widget, float reach, float delay)
    {
        var clip = new AnimationClip
        {
            Name = "Twinkle",
            Length = 2.2f,
            Loops = true,
        };
        widget.Sparkles(clip, count: 14, reach, delay);
        widget.Playing(clip);
    }
}
