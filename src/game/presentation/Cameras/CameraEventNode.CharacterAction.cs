using Stage;

namespace Talvo.Cameras;

public partial class CameraEventNode
{
    /// <summary>How the camera shakes while it reacts.</summary>
    [Authored]
    public class CharacterAction
    {
        public ECharacterAction Action;
        public NoiseProfile? NoiseProfile;
    }
}
