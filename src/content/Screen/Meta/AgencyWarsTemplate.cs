/*
 * Builds a page with a back button whose one panel holds a fixed truce message; the button is its
 * only bound field.
 */
using Talvo.Art.Screen;
using Talvo.GUI;

namespace Talvo.Content.Screen.Meta;

internal sealed class AgencyWarsTemplate : ViewTemplate<GUIAgencyWars>
{
    protected override void Build() =>
        Page("AgencyWars_Title", Row(view => view.Fields).BackButton)
            .Panel(Placement.Center(0, 60, Places.ColumnWidth, 840))
            .EmptyState(ScreenIllustration.Seal, "AgencyWars_Truce", "AgencyWars_TruceText", Placement.Center(0, 0, 840, 600));
}
