using Stage;

namespace Talvo.Rendering;

/// <summary>Copies a colour, which a clip may animate, to a sprite every frame.</summary>
public sealed class SpriteColorAnimator : Script
{
    public SpriteRenderer? spriteRenderer;
    public Color color;

    protected override void OnFrame()
    {
        if (spriteRenderer.Exists())
            spriteRenderer.Color = color;
        else
            EngineLog.Warn("No Sprite Renderer Set");
    }
}
