namespace Korvat.GUIEngine;

/// <summary>Marks a class as the model of a controller.</summary>
public interface IGUIModel;
