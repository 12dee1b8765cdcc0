/*
 * Extends the shared HUD with the parts of a normal run: a skip button, a glow on the gadget
 * button, bonuses beside the dial and a callout for boss pigeons. Build calls the base class
 * first, because all these parts are attached to Hud, Gadget or Dashboard. It then creates one
 * animator controller on Root with two independent layers, which fade the whole HUD and the
 * dashboard on triggers. The view receives the animators, the glow and the callout's clip, and
 * controls them itself.
 */
using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Agents.Animators;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

internal sealed class IngameTemplate : HudTemplate<GUIIngame>
{
    /// <summary>
    /// Measured from the dashboard's right edge: the dial's 360 plus 12 puts the bonuses just to
    /// the left of the dial.
    /// </summary>
    private const float BonusMargin = DialSize + 12;

    protected override void Build()
    {
        base.Build();
        (View.ActionPointColor, View.NegativeActionPointColor) = (ScreenColors.Good, Color.Hex("FF5A4E"));
        Hud.Button(ButtonColor.Blue, "Button_Skip", Fields.OnSkipIntro, BottomRight(Margin, 60, 420, 130))
            .Main()
            .Hidden()
            .Fading(delay: 0.3f);
        AddReadyGlow();
        AddBonuses();
        AddBossPigeonCallout();

        var controller = new AnimatorController { Name = "Hud" };
        // Paths start at Root, where the animator sits. The dashboard is a child of Hud, so its
        // path contains both names, and it also disappears when the whole HUD is faded out.
        AddFade(controller, Hud.Object.Name, "Show", "Hide");
        AddFade(controller, $"{Hud.Object.Name}/{Dashboard.Object.Name}", "CarModeShow", "CarModeHide");
        View.InGameGuiAnimator = Root.Animated(controller);
    }

    /// <summary>Adds a layer whose two triggers fade a widget in and out. It starts visible.</summary>
    private static void AddFade(AnimatorController controller, string path, string showTrigger, string hideTrigger)
    {
        var layer = new AnimatorLayer();
        // Each state has the name of its trigger. Two states therefore give two parameters and
        // four transitions, including those from a state to itself.
        AnimatorState[] states = [layer.FixedOpacity(showTrigger, path, 1), layer.FixedOpacity(hideTrigger, path, 0)];
        foreach (var target in states)
        {
            controller.Parameters.Add(new(target.Name, ParameterKind.Trigger));
            // A state also consumes its own trigger, which would otherwise stay set and undo the next change.
            foreach (var source in states)
                source.To(target, fade: 0.18f, new Condition(target.Name, Comparison.Set));
        }
        controller.Layers.Add(layer);
    }

    private void AddReadyGlow()
    {
        // Larger than the button, 300 against 248, so that a rim of 26 shows around it.
        var glow = Gadget
            .Sprite(ScreenSprite.Halo, Center(0, 0, 300, 300))
            .Tinted(Color.Hex("7DF3FF"))
            .Pulsing(scale: 1.09f, seconds: 1.1f);
        View.GadgetOffCooldown = glow.Object;
    }

    /// <summary>Adds the bonuses earned during the current ride, stacked to the left of the dial, where the vehicle never covers them.</summary>
    private void AddBonuses()
    {
        var speed = Dashboard
            .Headline(Fields.SpeedBonus, BottomRight(BonusMargin, 0, DialSize, 84), HorizontalAlign.Right)
            .Sized(66)
            .Tinted(ScreenColors.Good)
            .Hidden();
        // A child of the value, so it is hidden and shown with it. It starts 36 above the value's
        // top edge.
        speed.Outlined("Hud_SpeedBonus", Top(0, -36, DialSize, 44), HorizontalAlign.Right).Sized(34);
        // The speed bonus with its caption reaches up to 84 + 36 = 120. The boosters follow at 132
        // to 218 and at 234 to 320, so a new row needs a y of at least 336 to keep the gap of 16.
        AddBooster(ScreenIcon.ScoreBooster, Fields.ScoreBooster, Fields.ScoreBoosterCoutner, Fields.ScoreBoosterValue, y: 132);
        AddBooster(ScreenIcon.DistanceBooster, Fields.DistanceBooster, Fields.DistanceBoosterCoutner, Fields.DistanceBoosterValue, y: 234);
    }

    private void AddBooster(ScreenIcon icon, DataField shown, DataField count, DataField value, float y)
    {
        var booster = Dashboard.Pill(icon, value, BottomRight(BonusMargin, y, 264, 86)).ShownBy(shown).Hidden().Popping();
        // Covers x -96 to -12, outside the pill, so the count never runs into the value.
        booster.Outlined(count, BottomLeft(-96, 12, 84, 60), HorizontalAlign.Right).Tinted(ScreenColors.Gold).Punching(count, 1.8f, 0.25f);
    }

    private void AddBossPigeonCallout()
    {
        var holder = Hud.Group(HudLayout.Callout).ShownBy(Fields.BossPigeonCallout).Hidden();
        holder.Banner(ScreenIcon.Pigeon, "Hud_BossPigeons", holder.Area);
        // The view gets the same clip that the controller plays. The controller's state is named
        // after it, BossPigeon, and passes into a state with opacity 0 when the clip ends.
        View.BossPigeonClip = HudLayout.FlyBy("BossPigeon", seconds: 2);
        View.PigeonCalloutAnimator = holder.Animated(HudLayout.PlayingOnce(View.BossPigeonClip));
    }
}
