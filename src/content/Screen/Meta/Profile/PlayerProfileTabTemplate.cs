/*
 * Builds the tab bar of the profile, with a tab for the profile, the icons and the name tags, each
 * raising its own event.
 */
using Talvo.Art.Screen;
using Talvo.GUI;

namespace Talvo.Content.Screen.Meta.Profile;

internal sealed class PlayerProfileTabTemplate : ViewTemplate<GUIPlayerProfileTab>
{
    protected override void Build()
    {
        // Only the pages count as screen visits.
        View.NeedAnalytics = false;
        var events = Row(view => view.Events);
        var tabs = TabPage(
            onBack: null,
            new(ScreenIcon.AgentCard, "Menu_Profile", events.ProfileClicked),
            new(ScreenIcon.Hat, "PlayerProfile_Icons", events.IconsClicked),
            new(ScreenIcon.NameTag, "PlayerProfile_Nametags", events.NameTagsClicked)
        );
        // The indices follow the order of the arguments above, so a tab inserted before these
        // would take their names.
        tabs[1].Named("ButtonIcons");
        tabs[2].Named("ButtonNametags");
    }
}
