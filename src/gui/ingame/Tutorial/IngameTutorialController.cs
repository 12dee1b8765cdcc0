/*
 * Adapts the shared in-run HUD to the tutorial by overriding its hooks. Requests for the pause
 * screen, the boss pigeon and skipping the intro do nothing. The vehicle display starts hidden,
 * appears with a vehicle and goes when the vehicle or a boss changes that. Overrides that keep the
 * base behaviour call it first, so their own visibility setting comes last.
 */
using Stage;
using Talvo.Abilities.Ingame;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>The reduced HUD of the tutorial run, which can be neither paused nor skipped.</summary>
public class IngameTutorialController(IngameModel model) : IngameControllerBase<GUIIngameTutorial>(model)
{
    private static readonly Color LabelColor = new(57 / 255f, 222 / 255f, 70 / 255f);

    protected override Animator CalloutAnimator => _gui.Animator;

    /// <summary>
    /// Answers true at once without opening a screen, so an awaiting caller goes straight on.
    /// </summary>
    public override Task<bool> ShowPause(CharacterSkin skin, GmBase gameMode, UserData? userData) => Task.FromResult(true);

    public override Task ActivateBossPigeon(BossType bossType) => Task.CompletedTask;

    public override void EnableSkipIntro(bool isEnabled) { }

    public override void EnableVehicleDisplay(bool isEnabled) => SetVisible(isEnabled, Row.SkillComponents, Row.VehicleComponent);

    protected override void InitializeEx()
    {
        base.InitializeEx();
        Row.VehicleComponent.SetVisible(false);
    }

    /// <summary>
    /// Only value loses its fraction: 0.4 with no extra gives 0 and shows nothing, while 1.7 with
    /// 0.5 extra passes 1.5 to ShowGain.
    /// </summary>
    protected override void OnActionScoreGained(float value, float extraValue)
    {
        // Distance earns a fraction of a point in every frame, which would read "+0".
        if ((int)value + extraValue is >= 0.1f and var points)
            ShowGain(points, LabelColor);
    }

    protected override void OnBossSpawned(BossType bossType)
    {
        base.OnBossSpawned(bossType);
        Row.VehicleComponent.SetVisible(false);
    }

    protected override void OnBossDespawned(BossType bossType)
    {
        base.OnBossDespawned(bossType);
        Row.VehicleComponent.SetVisible(false);
    }

    protected override void OnVehicleActivate(VehicleAbility vehicle)
    {
        base.OnVehicleActivate(vehicle);
        Row.VehicleComponent.SetVisible(true);
    }

    protected override void OnVehicleDeactivate(VehicleAbility vehicle)
    {
        base.OnVehicleDeactivate(vehicle);
        Row.VehicleComponent.SetVisible(false);
    }
}
