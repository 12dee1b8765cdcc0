namespace Korvat.GUIEngine.Helpers;

/// <summary>Moves its object to another depth, and back.</summary>
public sealed class GUIHighlightObject : Script
{
    private bool isHighlighted;
    private Vector3 pOriginal;

    /// <param name="distance">Along the object's z axis; negative is towards the camera.</param>
    public void Highlight(bool highlight, float distance)
    {
        if (highlight == isHighlighted)
            return;
        isHighlighted = highlight;
        if (highlight)
            pOriginal = Transform.Position;
        Transform.Position = highlight ? pOriginal + Transform.Forward * distance : pOriginal;
    }
}
