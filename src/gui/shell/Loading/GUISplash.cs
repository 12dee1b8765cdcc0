using Stage;

namespace Talvo.GUI;

/// <summary>Marks the key art that is shown until the data loader opens.</summary>
public class GUISplash : Script
{
    public const string ResourcePath = "Splash/GUISplash";

    /// <summary>Resource paths of the key art. Its textures are released when the game has loaded.</summary>
    public static readonly string[] KeyArtPaths = ["screen/key-art", "screen/key-art-wide"];
}
