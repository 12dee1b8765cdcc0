/*
 * Builds the sheet on which the player chooses between two accounts, the one in use here and
 * another one. Both are drawn by the same pair of helpers, File for the panel with its agents and
 * Summary for level, name and currencies, so they stay alike and differ only in bound fields and
 * button.
 */
using Korvat.GUIEngine;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class AccountSelectorTemplate : ViewTemplate<GUIAccountSelector>
{
    private const float FileHeight = 804;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var sheet = Sheet(1800, "AccountSelector_Title", fields.OnCloseClick);

        var own = File(sheet, top: 120, "AccountSelector_This", Model(view => view.ThisAgents));
        Summary(own, fields.ThisLevel, fields.ThisName, fields.ThisSoftCurrency, fields.ThisHardCurrency);
        own.Button(ButtonColor.Gold, "AccountSelector_Keep", fields.OnChooseThis, Bottom(0, 30, 620, 130));

        // Starts one gap below the first panel, which ends at 120 + 804 = 924.
        var other = File(sheet, top: 120 + FileHeight + Places.Gap, "AccountSelector_Other", Model(view => view.OtherAgents));
        Summary(other, fields.OtherLevel, fields.OtherName, fields.OtherSoftCurrency, fields.OtherHardCurrency);
        other.Button(ButtonColor.Blue, "AccountSelector_Switch", fields.OnChooseOther, Bottom(0, 30, 620, 130));
    }

    /// <summary>
    /// The agent cards have the space from 312 down to the choice button, whose top edge lies at
    /// 804 - 160 = 644.
    /// </summary>
    private static Widget File(Widget sheet, float top, LabelText caption, ModelBinding<PlayerProfileAgents> agents)
    {
        var file = sheet.Well(Top(0, top, 960, FileHeight));
        file.Value(caption, TopLeft(174, 30, 738, 54)).Tinted(ScreenColors.Gold).UpperCase();
        file.HorizontalList(agents, Top(0, 312, 888, Places.CardSize.Y))
            .Entry(Places.CardSize.X, Places.CardSize.Y, (entry, row) => entry.Slot<CharacterDisplaySlot>(row.CharacterSlot, entry.Area));
        return file;
    }

    private static void Summary(Widget file, DataField level, DataField name, DataField coins, DataField gems)
    {
        file.Shield(level, TopLeft(48, 30, 98, 124));
        // The name is shown literally, so characters in it that look like markup don't change the
        // text.
        file.Title(name, TopLeft(174, 84, 738, 78), HorizontalAlign.Left).WithoutMarkup();
        file.Pill(ScreenIcon.Coin, coins, TopLeft(60, 192, 402, 86));
        file.Pill(ScreenIcon.Gem, gems, TopRight(48, 192, 402, 86));
    }
}
