using Stage;

namespace Talvo.GUI;

/// <summary>Marks the key art that is shown until the data loader opens.</summary>
public class GUISplash : Script
{
    public const string ResourcePath = "Splash/GUISplash";
    public const string KeyArtPath = "screen/key-art";
}
