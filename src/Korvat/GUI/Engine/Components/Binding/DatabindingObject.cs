namespace Korvat.GUIEngine.Components;

/// <summary>Lets a field show, hide, move and rotate an object.</summary>
public class DatabindingObject : DataBinding;
