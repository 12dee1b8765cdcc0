namespace Korvat.GUIEngine.Components;

/// <summary>Base class of the widgets that show a <see cref="DataField"/>.</summary>
public class DataBinding : DatabindingBase<DataField>;
