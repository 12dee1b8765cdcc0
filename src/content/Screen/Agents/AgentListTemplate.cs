/*
 * Builds the sheet that lists the agents as cards in a scrolling grid, with a sort button below.
 * The list creates an entry for each row of CharacterFields, and the view keeps the scroll list
 * and the panel for its own use.
 */
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Agents;

internal sealed class AgentListTemplate : ViewTemplate<GUIAgentList>
{
    private const float CardScale = 1.1f;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Sheet(1320, "Menu_Agents", fields.OnClose);
        var well = panel.Well(Top(0, 120, 960, 960));
        var card = Places.CardSize * CardScale;
        var list = well.VerticalList(Model(view => view.CharacterFields), Center(0, 0, 912, well.Height - 12))
            .Entry(
                288,
                432,
                (entry, row) =>
                {
                    // The place already has the scaled size and the slot gets the scale as well,
                    // so both must use CardScale.
                    entry.Slot<CharacterDisplaySlot>(row.Slot, Top(0, 0, card.X, card.Y), CardScale);
                    entry.Value(row.Name, Bottom(0, 0, entry.Width, 102), HorizontalAlign.Center).Wrapped(VerticalAlign.Top);
                }
            );
        list.Container.CentersLines = true;
        View.ContentScrollList = list.Scroll;
        View.Panel = panel.Rect;
        panel.Button(ButtonColor.Blue, "AgentList_Sort", fields.OnSort, Places.SheetButton, ScreenIcon.Sort);
    }
}
