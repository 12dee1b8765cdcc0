namespace Korvat.GUIEngine.Components;

/// <summary>A nested mask. An outer mask hands it its rectangle instead of clipping its descendants itself.</summary>
public interface IMaskContainer
{
    Transform Transform { get; }

    /// <summary>Offset of the centre from the object's position, and size.</summary>
    Rect Maskarea { get; }

    void SetMaskParams(Vector4 maskParams);
}
