/*
 * Writes its whole number to the material property every tick.
 */
namespace Korvat.Util.MaterialAnimation;

public sealed class MaterialAnimatorInt : MaterialAnimatorBase
{
    public int value;

    public override void Tick(float dt) => mat?.Values.Set(propertyID, value);
}
