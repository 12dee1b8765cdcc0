using Korvat.Core;
using Talvo.GameMode;
using Talvo.Player;
using Talvo.Revive;

namespace Talvo.GUI;

/// <summary>The display that lies over a run.</summary>
public interface IIngameController
{
    /// <summary>Set by the run, for when the player skips the intro.</summary>
    Action? SkipIntroEvent { get; set; }
    DispatchListener PauseEvent { get; }
    DispatchListener GadgetClickedEvent { get; }
    Task ShowAsync(bool alignZpos);

    /// <param name="isTutorial">It can be used whether or not the agent has it.</param>
    void SetGadget(uint id, CharacterSkin skin, bool isTutorial);
    void SetVehicle(uint id, CharacterSkin skin);

    /// <summary>Ends when the player has chosen. True to go on, false to leave the run.</summary>
    Task<bool> ShowPause(CharacterSkin skin, GmBase gameMode, UserData? userData);
    void ShowIngameHud();

    /// <summary>Counts down to the moment when the run goes on.</summary>
    Task ShowCounter();
    void HideIngameHudForCinematic();
    void EnableSkipIntro(bool isEnabled);
    void ShowReviveResult(ReviveResult result);
    void EnableTopbar(bool isEnabled);
    void EnablePause(bool isEnabled);
    void EnableScoreComponent(bool isEnabled);
    void EnableSkillComponents(bool isEnabled);

    /// <summary>Tells what the level asks for. Ends when that has been shown.</summary>
    Task ShowStartObjectives();
    void EnableGadgetDisplay(bool isEnabled);
    void EnableVehicleDisplay(bool isEnabled);
    void MoveFrontGadgetComponent();
}
