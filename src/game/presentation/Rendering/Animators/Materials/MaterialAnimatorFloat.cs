/*
 * Writes its number to the material property on each tick.
 */
namespace Korvat.Util.MaterialAnimation;

public sealed class MaterialAnimatorFloat : MaterialAnimatorBase
{
    public float value;

    public override void Tick(float dt) => mat?.Values.Set(propertyID, value);
}
