/*
 * Builds the revive popup: a stopwatch that counts down, buttons for a video, a purchase and a
 * skip, and the player's two currencies. AddTo loads the ticking sound before it hands over to the
 * base class, because Build cannot await and needs the sound at hand. The number, the fill and the
 * punch of the watch follow the view's fields.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

/// <summary>This popup has no blurred background, so that the run stays visible.</summary>
internal sealed class ReviveTemplate : ViewTemplate<GUIRevive>
{
    /// <summary>Seconds until the close button appears, so that a click during the run does not decline the revive by accident.</summary>
    private const float CrossDelay = 0.5f;

    private AudioClip _tick = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        _tick = (await content.Of<GameSounds>())[GameSound.CountdownTick];
        await base.AddTo(content);
    }

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Dialog(1104, "Revive_Title");
        CloseCross(panel, fields.OnClose).Popping(CrossDelay);
        View.NeedFullscreenPopupBg = false;
        var watchPlace = Top(0, 186, 372, 372);
        // Comes before the watch, which is therefore drawn over the rays.
        panel.Rays(ScreenColors.Gold.Fade(0.4f), Center(0, 180, 760, 760));
        var watch = panel.Sprite(ScreenSprite.Stopwatch, watchPlace);
        watch.RadialFill(ScreenSprite.StopwatchElapsed, fields.RemainingProgress, watch.Area);
        // The punch is bound to the same field as the text, so the number jumps and ticks when the
        // remaining time changes.
        watch
            .Headline(fields.RemainingTime, Center(-6, 0, 240, 240))
            .Sized(170)
            .Punching(fields.RemainingTime, scale: 1.5f, seconds: 0.25f, _tick);
        panel.IconLine(ScreenIcon.Heart, "Revive_Text", Bottom(0, 384, 912, 84));

        panel.Button(ButtonColor.Violet, "Free", fields.OnReviveVideo, BottomLeft(48, 184, 444, 160), ScreenIcon.Video);
        View.ReviveBuy = panel.PriceButton(fields.RevivePriceValue, fields.OnReviveBuy, BottomRight(48, 184, 444, 160)).Rect;
        panel.Button(ButtonColor.Blue, "Button_Faster", fields.OnSkip, Bottom(0, 48, 560, 100));

        // Belongs to the root and not to the panel, so it stands apart from the dialog and rises
        // on its own. The pills are 360 wide and centred at -204 and 204, which leaves 48 between
        // them.
        var purse = Root.Group(Center(0, 858, Places.ColumnWidth, 86)).Rising(delay: 0.15f);
        purse.Pill(ScreenIcon.Coin, fields.SoftCurrency, Center(-204, 0, 360, 86));
        purse.Pill(ScreenIcon.Gem, fields.HardCurrency, Center(204, 0, 360, 86));
    }
}
