using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>Base class of the rows of display widgets.</summary>
public class DisplayField : DataRow
{
    public DisplayModel? Model;
    public DataField Icon = null!;
    public EventField OnBackground = null!;
}
