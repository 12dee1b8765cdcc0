namespace Stage;

/// <summary>What a camera clears before rendering. All values but the last clear the depth buffer.</summary>
public enum CameraClear
{
    /// <summary>Also draws <see cref="Graphics.SkyMaterial"/> as the background.</summary>
    Sky,
    Color,
    Depth,
    Nothing,
}
