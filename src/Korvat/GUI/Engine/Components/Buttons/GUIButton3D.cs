namespace Korvat.GUIEngine.Components;

/// <summary>A button without visuals, for 3D objects.</summary>
public class GUIButton3D : GUIButtonBase;
