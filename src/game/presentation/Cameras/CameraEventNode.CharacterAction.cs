using Stage;

namespace Talvo.Cameras;

public partial class CameraEventNode
{
    /// <summary>The noise profile that the camera uses during an action.</summary>
    [Authored]
    public class CharacterAction
    {
        public ECharacterAction Action;
        public NoiseProfile? NoiseProfile;
    }
}
