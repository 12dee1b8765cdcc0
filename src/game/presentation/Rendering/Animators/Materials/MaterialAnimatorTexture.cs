/*
 * Writes its texture reference, which may be null, on each tick.
 */
using Stage;

namespace Korvat.Util.MaterialAnimation;

public sealed class MaterialAnimatorTexture : MaterialAnimatorBase
{
    public Texture? value;

    public override void Tick(float dt) => mat?.Values.Set(propertyID, value);
}
