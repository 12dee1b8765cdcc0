/*
 * Writes its four components to the material property as one value.
 */
using System.Numerics;

namespace Korvat.Util.MaterialAnimation;

public sealed class MaterialAnimatorVector : MaterialAnimatorBase
{
    public Vector4 value;

    public override void Tick(float dt) => mat?.Values.Set(propertyID, value);
}
