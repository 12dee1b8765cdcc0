/*
 * Pairs the controller type of each profile page with its button in ScreenHighlightedButtons. A
 * further page needs an event in PlayerProfileEvents and an entry here.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>The view of the profile tab. Tutorials point at its children "ButtonIcons" and "ButtonNametags".</summary>
public class GUIPlayerProfileTab : GUITabScreen
{
    public DataModel<PlayerProfileEvents> Events = new();

    /// <summary>
    /// Field initializers run before this body, so Events already exists when its row is read.
    /// </summary>
    public GUIPlayerProfileTab() =>
        ScreenHighlightedButtons = new()
        {
            [typeof(PlayerProfileController)] = Events.DataRow.ProfileClicked,
            [typeof(CollectionIconController)] = Events.DataRow.IconsClicked,
            [typeof(CollectionNametagController)] = Events.DataRow.NameTagsClicked,
        };
}

public class PlayerProfileEvents : DataRow
{
    public EventField ProfileClicked = null!;
    public EventField IconsClicked = null!;
    public EventField NameTagsClicked = null!;
}
