using Stage;

namespace Talvo.GUI;

/// <summary>Marks the key art that is shown until the data loader opens.</summary>
public class GUISplash : Script
{
    public const string ResourcePath = "Splash/GUISplash";

    /// <summary>Textures of the key art, which only the start needs.</summary>
    public static readonly string[] KeyArtPaths = ["screen/key-art", "screen/key-art-wide"];
}
