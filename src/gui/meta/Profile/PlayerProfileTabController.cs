/*
 * Hosts the profile page and the icon and name tag collections as sub-tabs. Each of the three
 * buttons ends in ChangeTab, which puts the chosen controller under this screen's transform, while
 * going back leaves the tab through the main navigator.
 */
using Korvat.Core;
using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record PlayerProfileTabModel : IGUIModel;

/// <summary>The profile tab. It switches between the profile and the two collections.</summary>
public class PlayerProfileTabController(PlayerProfileTabModel model)
    : GUITabScreenController<PlayerProfileTabModel, GUIPlayerProfileTab>(model)
{
    private readonly UserService _userService = ServiceLocator.Get<UserService>();

    public override Task OnBack() => MainNavigatorController.GetInstance().OnAgency(sender: null);

    protected override void InitializeEx()
    {
        var events = _gui.Events.DataRow;
        foreach (var button in _gui.ScreenHighlightedButtons.Values)
            button.SetStateCheck(false);
        events.ProfileClicked.SetOnClickTask(OnProfileClicked);
        events.IconsClicked.SetOnClickTask(OnIconsClicked);
        events.NameTagsClicked.SetOnClickTask(OnNametagsClicked);
    }

    /// <summary>
    /// The model is built on each click rather than once, so the page starts from whatever
    /// UserService.Me returns at that moment.
    /// </summary>
    private Task OnProfileClicked(object sender) => ChangeTab<PlayerProfileController>(new PlayerProfileModel(_userService.Me));

    private Task OnIconsClicked(object sender) => ChangeTab<CollectionIconController>(new CollectionIconModel(_userService.Me));

    private Task OnNametagsClicked(object sender) => ChangeTab<CollectionNametagController>(new CollectionNametagModel(_userService.Me));

    /// <summary>
    /// The three handlers differ only in controller and model; the parent transform and the owning
    /// GUI are supplied here so that they stay the same for each page.
    /// </summary>
    private Task ChangeTab<T>(IGUIModel model)
        where T : IGUIController => GuiTabChanger.ChangeTab<T>(_gui.Transform, model, _gui);
}
