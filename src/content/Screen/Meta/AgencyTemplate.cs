using Talvo.Art.Screen;
using Talvo.GUI;

namespace Talvo.Content.Screen.Meta;

internal sealed class AgencyTemplate : ViewTemplate<GUIAgency>
{
    protected override void Build() =>
        Page().Button(ButtonColor.Gold, "Button_Play", Row(view => view.Fields).OnPlay, Places.PageButton).Named("ButtonStart");
}
