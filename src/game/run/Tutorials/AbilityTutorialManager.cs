/*
 * Init does nothing unless the run has an ability tutorial; otherwise it pauses difficulty and
 * speed, makes revives free and subscribes to the runner's events. From then on, OnRoadEnded
 * counts finished roads and calls End at the tutorial's length, which undoes all of this.
 * Meanwhile, triggers on the roads either switch the revive protection time or show the next text
 * bubble. The injected fields must be set before Init runs.
 */
using Korvat.Core;
using Korvat.Core.Modular;
using Korvat.GUIEngine;
using Korvat.Localization;
using Korvat.Logging;
using Korvat.Utils;
using Talvo.Character;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.GUI;
using Talvo.Track;

namespace Talvo.Tutorials;

/// <summary>Runs the tutorial for a new ability. On its roads, difficulty and speed are paused and revives are free.</summary>
public class AbilityTutorialManager : IModule
{
    /// <summary>The shortened revive protection, in seconds, for sections that teach by letting the runner die.</summary>
    private const float _overriddenprotectionTime = 1;

    [Inject]
    internal InGameData _gamedata = null!;

    [Inject]
    internal CharacterManager _characterManager = null!;

    [Inject]
    internal DifficultyManager _difficultyManager = null!;

    [Inject]
    internal IGameLogic _gameLogic = null!;

    [Inject]
    internal GameSpeedManager _gameSpeedManager = null!;

    private Road? _lastRoad;
    private int _currentPosition;
    /// <summary>
    /// Index of the next bubble in popupData.
    /// </summary>
    private int _tutorialTextBubleToShow;
    private bool _protectionTimeOverridden;

    /// <summary>Shows a text bubble that closes by itself.</summary>
    public Action<TutorialPopupData> ShowTextBubble { get; set; } = bubble => TaskRunner.Run(ShowPopup(bubble));

    public void Init()
    {
        if (!_gamedata.AbilityTutorial.HasAbilityTutorial)
            return;
        _difficultyManager.Reset();
        _difficultyManager.Pause();
        _gameSpeedManager.Reset();
        _gameSpeedManager.Pause();
        _gameLogic.FreeRevive = true;
        _characterManager.OnRoadEnded += OnRoadEnded;
        _characterManager.OnAbilityTutorialTriggerEnter += OnTriggerEnter;
    }

    public void Destroy() { }

    private static Task ShowPopup(TutorialPopupData bubble)
    {
        var text = ServiceLocator.Get<LocalizationService>().Localize(bubble.LocalizationId);
        var model = new IngameTutorialPopupModel(bubble.PopupFace, text, autoClose: true);
        return GUIController.ShowAndWaitScreen<IngameTutorialPopupController>(model, alignZpos: true);
    }

    private void OnRoadEnded(Road road)
    {
        // A revive can move the runner back to the previous road.
        if (road == _lastRoad || road == _lastRoad?.parentRoad)
            return;
        _lastRoad = road;
        // If A is the parent of B, the road ends A, B, A, B count as 2, because a repeat changes
        // neither field.
        _currentPosition++;
        if (_currentPosition == _gamedata.AbilityTutorial.TutorialLenght)
            End();
    }

    private void End()
    {
        // Without these handlers, End cannot run again and later triggers have no effect on
        // protection or bubbles.
        _characterManager.OnRoadEnded -= OnRoadEnded;
        _characterManager.OnAbilityTutorialTriggerEnter -= OnTriggerEnter;
        _difficultyManager.Start();
        _gameSpeedManager.Start();
        _gameLogic.FreeRevive = false;
        // The tutorial can end after an odd number of protection triggers, and the shortened time
        // would then outlast it.
        if (_protectionTimeOverridden)
            OverrideProtection(false);
    }

    private void OnTriggerEnter(LaneObjectAbilityTutorialTrigger trigger)
    {
        // These triggers work in pairs: the first shortens the protection and the second restores
        // it.
        if (trigger.TriggerType == AbilityTutorialTriggerType.ProtectionChanger)
            OverrideProtection(!_protectionTimeOverridden);
        else
            ShowNextBubble();
        trigger.MarkForDespawn();
    }

    private void OverrideProtection(bool isOverridden)
    {
        _protectionTimeOverridden = isOverridden;
        // Switching back takes the time from the general data, not the value that was set before
        // the override. CharacterControl must exist by now.
        _characterManager.CharacterControl!.DefaultProtectionTime = isOverridden
            ? _overriddenprotectionTime
            : _gamedata.GeneralDatas.ReviveProtectionTime;
    }

    private void ShowNextBubble()
    {
        var bubbles = _gamedata.AbilityTutorial.popupData;
        // With two bubbles, the first two triggers show indexes 0 and 1, and further ones show
        // nothing.
        if (_tutorialTextBubleToShow >= bubbles.Length)
            return;
        Log.Info("[AbilityTutorialManager] Ability tutorial trigger enetered!");
        ShowTextBubble(bubbles[_tutorialTextBubleToShow++]);
    }
}
