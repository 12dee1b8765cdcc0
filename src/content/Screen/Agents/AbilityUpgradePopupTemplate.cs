/*
 * Builds the popup that offers a skill upgrade: the icon, the current level, the next level, the
 * price and the button, from top to bottom. Texts and icon are bound to the row from Fields and
 * the price to ItemList, so this code fixes only the layout and the data arrives through the
 * bindings. AddLevel lays out both levels alike, so that the player can compare them line by line.
 */
using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Agents;

internal sealed class AbilityUpgradePopupTemplate : ViewTemplate<GUIAbilityUpgradePopup>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Sheet(1560, fields.TypeName, fields.OnClose);

        // The player compares the price with the amounts in the top bar.
        View.NeedTopbar = true;
        panel.Rays(ScreenColors.Gold.Fade(0.55f), Top(0, 36, 720, 720));
        panel.Headline(fields.Name, Top(0, 102, 912, 102)).Sized(84);
        var tile = panel.Sprite(ScreenSprite.SkillTile, Top(0, 318, Places.SkillTileSize, Places.SkillTileSize)).Scaled(2.1f);
        tile.Popping(delay: 0.1f).Image(fields.SkillIcon, Center(0, 0, 108, 108));

        AddLevel(panel.Well(Top(0, 606, 960, 228)), "AbilityUpgrade_Now", fields.ActualLevel, fields.CurrentLevelDescription, Color.White);
        var next = panel.Well(Top(0, 894, 960, 228));
        // The tint is added before the texts of AddLevel, so that it lies behind them.
        next.Plate(ScreenColors.Good.Fade(0.16f), Inset(6, 6));
        AddLevel(next, "AbilityUpgrade_Next", fields.NextLevel, fields.NextLevelDescription, ScreenColors.Good).Sized(54);
        // The up icon is turned to point from the current level down to the next. It spans 816 to
        // 912, so it bridges the gap between the wells, from 834 to 894, and overlaps each by 18.
        panel.Image(ScreenIcon.Up, Top(0, 816, 96, 96)).Tilted(180);

        panel.CostRow(Model(view => view.ItemList), row => (row.Icon, row.Amount));
        panel
            .Button(ButtonColor.Green, LabelText.Localized(fields.UpgradeButtonText), fields.OnUpgrade, Places.SheetButton)
            .Named("UpgradeableComponent");
        // The notice starts hidden, and the view receives its object so that it can show it.
        var blocked = panel.Well(Bottom(0, 48, 816, 160)).Hidden();
        blocked.Image(ScreenIcon.Lock, Left(30, 0, 96, 96));
        blocked.Body("AbilityUpgrade_Blocked", Right(30, 0, 636, 132), HorizontalAlign.Left).Sized(48).Tinted(ScreenColors.Gold);
        View.BlockedByCharacterText = blocked.Object;
    }

    /// <summary>Returns the description's label.</summary>
    private static Widget AddLevel(Widget well, string caption, DataField level, DataField description, Color color)
    {
        well.Small(caption, TopLeft(12, 24, 192, 44), HorizontalAlign.Center).UpperCase();
        well.Headline(level, BottomLeft(12, 24, 192, 132)).Sized(108).Tinted(color);
        well.Fill(ScreenColors.Line.Fade(0.4f), Left(210, 0, 4, 168));
        // In a well 960 wide the description starts at 960 - 30 - 684 = 246, clear of the divider
        // that ends at 214.
        return well.Body(description, Right(30, 0, 684, 192), HorizontalAlign.Left).Sized(45).Tinted(color);
    }
}
