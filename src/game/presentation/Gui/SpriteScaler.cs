using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Fits the sprite renderer on its object to the window through its drawn size.</summary>
public class SpriteScaler : ScreenFitter
{
    protected override Vector2 Size
    {
        get => SceneObject.Get<SpriteRenderer>()?.Size ?? default;
        set => SceneObject.Get<SpriteRenderer>()?.Size = value;
    }
}
