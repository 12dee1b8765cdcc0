namespace Korvat.GUIEngine;

/// <summary>The active page of a <see cref="GUITabChanger"/>: its controller and that controller's class.</summary>
public sealed record TabInfo(IGUIController Tab, Type Type);
