/*
 * Extends the HUD template with what the tutorial needs: a dark vignette along the top and bottom
 * edges and an animator on the root. The vignette has an animator of its own with two states,
 * fully transparent and fully opaque, and the view's parameters fade it from one to the other in
 * 0.3 seconds.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Agents.Animators;
using Talvo.Effects;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

internal sealed class IngameTutorialTemplate : HudTemplate<GUIIngameTutorial>
{
    protected override void Build()
    {
        // Added before the HUD's own widgets, so that those are drawn over the vignette.
        AddVignette();
        base.Build();
        View.Animator = Root.Add<Animator>();
    }

    private void AddVignette()
    {
        const float depth = 720;
        var vignette = Root.Group(Window).Named("Vignette").Dimmed(0);
        vignette.Fade(ScreenColors.Ink9.Fade(0.8f), BottomStrip(0, depth));
        vignette.FadeFromTop(ScreenColors.Ink9.Fade(0.8f), TopStrip(0, depth));

        var layer = new AnimatorLayer();
        var (off, on) = (layer.FixedOpacity("Off", "", 0), layer.FixedOpacity("On", "", 1));
        off.To(on, fade: 0.3f, new Condition("StartVignette", Comparison.Set));
        // The trigger alone does not keep the vignette up: while UseVignette is false, this
        // transition leads back to Off, so the bool has to be true when the trigger is set.
        on.To(off, fade: 0.3f, new Condition("UseVignette", Comparison.NotSet));
        vignette.Animated(
            new()
            {
                Name = "Vignette",
                Parameters = { new("StartVignette", ParameterKind.Trigger), new("UseVignette", ParameterKind.Bool) },
                Layers = { layer },
            }
        );
        View._vignette = vignette.Add<VignetteFxControl>();
    }
}
