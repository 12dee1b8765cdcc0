using Korvat.Core;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Player;
using Talvo.Revive;

namespace Talvo.GUI;

/// <summary>The HUD of a run.</summary>
public interface IIngameController
{
    /// <summary>Set by the run; invoked when the player skips the intro.</summary>
    Action? SkipIntroEvent { get; set; }
    DispatchListener PauseEvent { get; }
    DispatchListener GadgetClickedEvent { get; }
    Task ActivateBossPigeon(BossType bossType);
    Task ShowAsync(bool alignZpos);

    /// <param name="isTutorial">True makes the gadget usable even if the agent does not own it.</param>
    void SetGadget(uint id, CharacterSkin skin, bool isTutorial);
    void SetVehicle(uint id, CharacterSkin skin);

    /// <summary>Shows the pause menu. Returns true to resume, false to quit the run.</summary>
    Task<bool> ShowPause(CharacterSkin skin, GmBase gameMode, UserData? userData);
    void ShowIngameHud();

    /// <summary>Shows the countdown before the run resumes.</summary>
    /// <param name="isCancelled">Polled every frame; ends the countdown early.</param>
    Task ShowCounter(Func<bool> isCancelled);
    void HideIngameHudForCinematic();
    void EnableSkipIntro(bool isEnabled);
    void ShowReviveResult(ReviveResult result);
    void EnableTopbar(bool isEnabled);
    void EnablePause(bool isEnabled);
    void EnableScoreComponent(bool isEnabled);
    void EnableSkillComponents(bool isEnabled);

    /// <summary>Shows the level's objectives and completes when they are hidden again.</summary>
    Task ShowStartObjectives();
    void EnableGadgetDisplay(bool isEnabled);
    void EnableVehicleDisplay(bool isEnabled);
    void MoveFrontGadgetComponent();
    void HidePigeonProgress(SupportPigeon pigeon);

    /// <summary>Completes when the callout has played. The request is ignored while another callout plays.</summary>
    Task ShowCallout(Callout? callout);
    void ShowPigeonProgress(SupportPigeon pigeon);
    void UpdatePigeonProgress(SupportPigeon pigeon, uint secondsLeft);
}
