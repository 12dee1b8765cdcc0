/*
 * Runs the agents tab. InitializeEx subscribes to the user events, wires the buttons, builds the
 * agent list and shows the current agent. Model.CharacterSkin is the state that the select and
 * upgrade buttons act on. A click on a list row, a changed selection, an upgrade or a purchase
 * leads back to showing an agent, while the upgrade buttons and skill clicks open a popup through
 * ShowUpgradePopup. An open popup is kept in a field so that Destroy can close it along with the
 * tab.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Events;
using Talvo.Player;
using Talvo.Rendering;

namespace Talvo.GUI;

/// <summary>The agents tab: shows one agent at a time, and lets the player select it, rank it up and upgrade its skills.</summary>
public partial class InventoryAgentsController(InventoryAgentsModel model)
    : GUIBaseTabScreenController<InventoryAgentsModel, GUIInventoryAgents>(model),
        IUpdatable
{
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private List<CharacterSkin> _sortedSkins = [];
    private CharacterRenderer? _characterRenderer;
    /// <summary>
    /// Set only while the popup is open; Destroy closes whatever is still here. The same holds for
    /// the skill popup below.
    /// </summary>
    private CharacterUpgradePopupController? _characterUpgradeController;
    private AbilityUpgradePopupController? _abilityUpgradeController;

    private InventoryAgentsFields Fields => _gui.Fields.DataRow;

    /// <summary>
    /// Rebuilds the rows in the order of _sortedSkins, so that list must be set first. Each new row
    /// gets its own model and click listener; the slots are filled in one pass at the end.
    /// </summary>
    public void SetCharacterList()
    {
        _gui.Characters.Clear();
        foreach (var skin in _sortedSkins)
        {
            var row = _gui.Characters.Append();
            row.CharacterModel = new(skin, _userService.Me, needTokens: false, needLevel: true, needCheckLock: true)
            {
                HasCustonBackroundAction = true,
                ShowsUpgrades = true,
            };
            row.CharacterModel.OnBackground.AddListener(this, OnCharacterInfo);
        }

        RefreshCharacterList(_gui.Characters);
    }

    /// <summary>
    /// Sets each row's existing model on its slot again. The rows and their listeners stay, which
    /// makes this enough when only levels or resources have changed.
    /// </summary>
    public static void RefreshCharacterList(DataModel<CharacterList> characters)
    {
        foreach (var row in characters)
            row.Slot.Set(row.CharacterModel);
    }

    public override Task OnClose(object? sender)
    {
        _scheduler.Unschedule(this);
        return CloseAsync();
    }

    /// <summary>
    /// The popups are closed last, after the tab's own screen is destroyed. ShowUpgradePopup may
    /// therefore resume when its screen no longer exists.
    /// </summary>
    public override async Task Destroy()
    {
        await base.Destroy();
        _scheduler.Unschedule(this);
        _characterRenderer?.Disable(_gui.ObjectId);
        if (_characterUpgradeController != null)
            await _characterUpgradeController.CloseAsync();
        if (_abilityUpgradeController != null)
            await _abilityUpgradeController.CloseAsync();
    }

    protected override void InitializeEx()
    {
        Listen(_userEvents.SelectedCharacterChanged, SelectedCharacterChanged);
        Listen(_userEvents.ItemUpgraded, ItemUpgraded);
        Listen(_userEvents.InventoryItemsBought, InventoryItemsBought);
        Fields.ButtonLeft.SetOnClickTask(OnLeft);
        Fields.ButtonRight.SetOnClickTask(OnRight);
        Fields.Agent_OnSelect.SetOnClickTask(OnSelect);
        Fields.Agent_OnAgents.SetOnClickTask(OnAgents);
        Fields.Agent_OnUpgrade.SetOnClickTask(OnUpgrade);
        // The disabled-looking button opens the same popup, so a player who can't afford the
        // upgrade can still see its price.
        Fields.Agent_OnUpgradeDisabled.SetOnClickTask(OnUpgrade);
        Fields.OnClose.SetOnClickTask(OnClose);
        Fields.OnClose.SetVisible(Model.LastGameMode != null);

        // The sorted list has to be in place before SetCharacterList reads it, and the rows have
        // to exist before an agent is shown and highlighted.
        _sortedSkins = _guiService.SortedCharacterSkins;
        _characterRenderer = _guiService.GetCharacterRenderer();
        _gui.Skills.Clear();
        SetCharacterList();
        Start(Fields.CharacterFull3D.SetModelAsync(new(Model.CharacterSkin, PlayLaserAnimation: false, LaserStartDelay: 0)));
        SetCharacterByIndex(FindCurrentCharacterIndex(), autoScroll: false);
        _scheduler.Schedule(this);
    }

    /// <summary>
    /// Runs a task from code that can't await it, such as event handlers that return void, and
    /// continues it on the main thread's scheduler.
    /// </summary>
    private static void Start(Task task) => TaskRunner.Run(task, MainThread.Scheduler);

    /// <summary>
    /// An agent that isn't owned is never stored as the selection, even if the click gets through.
    /// The display follows through SelectedCharacterChanged.
    /// </summary>
    private Task OnSelect(object sender) =>
        Model.CharacterSkin.HasItem() ? Model.UserData.Settings.SetSelectedCharacter(Model.CharacterSkin) : Task.CompletedTask;

    private Task OnAgents(object sender) => _guiService.ShowAgentList();

    /// <summary>
    /// The field is assigned before the wait begins, so Destroy can reach the popup while it is
    /// open.
    /// </summary>
    private async Task OnUpgrade(object sender)
    {
        await ShowUpgradePopup(_characterUpgradeController = new(new(Model.CharacterSkin, Model.UserData)));
        _characterUpgradeController = null;
    }

    /// <summary>
    /// Checks again for a further level, because the click may come from a widget that was built
    /// before the last upgrade. An inventory entry that is no UpgradeableItem becomes null, and the
    /// popup then closes itself at once.
    /// </summary>
    private void OnSkill(DisplayModel displayModel)
    {
        var widget = (SkillDisplayModel)displayModel;
        var skill = widget.CharacterSkin.Abilities[widget.AbilityIndex];
        if (!skill.HasMoreLevels())
            return;

        var item = _userService.Me.Inventory.GetItem(skill.AbilityReference!.ID) as UpgradeableItem;
        Start(OnSkillUpgrade(new(_userService.Me, widget.CharacterSkin, widget.AbilityIndex, item)));
    }

    private async Task OnSkillUpgrade(AbilityUpgradePopupModel popupModel)
    {
        await ShowUpgradePopup(_abilityUpgradeController = new(popupModel));
        _abilityUpgradeController = null;
    }

    /// <summary>
    /// Brackets a popup with the screen's before and after steps. The finally block runs the second
    /// step even if the popup fails, unless the tab was destroyed in the meantime.
    /// </summary>
    private async Task ShowUpgradePopup(IGUIController popup)
    {
        _gui.BeforeUpgradeScreen();
        try
        {
            await GUIService.Ask(popup);
        }
        finally
        {
            if (_gui.Exists())
                _gui.AfterUpgradeScreen();
        }
    }

    private void OnCharacterInfo(DisplayModel card) =>
        Start(SetCharacterAsync(((CharacterDisplayModel)card).CharacterSkin!, autoScroll: true));

    /// <summary>
    /// The newly selected agent becomes the displayed one, even if the player was looking at
    /// another.
    /// </summary>
    private void SelectedCharacterChanged(CharacterSkin previous, CharacterSkin current)
    {
        Model.CharacterSkin = current;
        SetCharacterByIndex(FindCurrentCharacterIndex(), autoScroll: true);
        Fields.CharacterFull3D.SceneObject?.GetInChildren<LaserWireAnimator>()?.PlayAnimation();
    }

    private void ItemUpgraded(CharacterSkin skin, uint abilityId, int level) => Start(Refresh());

    private Task InventoryItemsBought(InventoryChanges changes) => Refresh();

    /// <summary>
    /// Updates the list first and then shows the displayed agent again, so that both reflect the
    /// new levels and amounts.
    /// </summary>
    private Task Refresh()
    {
        RefreshCharacterList(_gui.Characters);
        return SetCharacterAsync(Model.CharacterSkin, autoScroll: true);
    }
}
