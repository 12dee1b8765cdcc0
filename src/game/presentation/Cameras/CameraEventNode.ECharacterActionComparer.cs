/*
 * Compares and hashes actions by their numeric value, for collections that use them as keys.
 */
namespace Talvo.Cameras;

public partial class CameraEventNode
{
    public sealed class ECharacterActionComparer : IEqualityComparer<ECharacterAction>
    {
        public bool Equals(ECharacterAction x, ECharacterAction y) => x == y;

        public int GetHashCode(ECharacterAction obj) => (int)obj;
    }
}
