namespace Stage;

/// <summary>What a camera wipes before it draws. All but the last wipe the depth.</summary>
public enum CameraClear
{
    /// <summary>Also draws <see cref="Graphics.SkyMaterial"/> behind everything.</summary>
    Sky,
    Color,
    Depth,
    Nothing,
}
