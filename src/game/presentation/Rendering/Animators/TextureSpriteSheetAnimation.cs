/*
 * Adds up frame time and, once timeStep is reached, moves the material's current offset by one
 * step, so the position is kept only in the material.
 */
using Stage;

namespace Talvo.Rendering;

/// <summary>Moves the main texture by a fixed UV step at regular intervals.</summary>
public sealed class TextureSpriteSheetAnimation : Script
{
    public float xOffset;
    public float yOffset;

    /// <summary>In seconds.</summary>
    public float timeStep;

    private float elapsedTime;

    protected override void OnFrame()
    {
        if (elapsedTime >= timeStep)
        {
            var material = SceneObject.Get<Renderer>()!.Material!;
            var offset = material.GetOffset(Material.MainTextureId);
            // Wrap corrects by a single unit, so each step should stay between -1 and 1; 0.75 +
            // 0.5 gives 0.25.
            material.SetOffset(
                Material.MainTextureId,
                new(TextureScroller.Wrap(offset.X + xOffset), TextureScroller.Wrap(offset.Y + yOffset))
            );
            elapsedTime = 0;
        }
        elapsedTime += Clock.Delta;
    }
}
