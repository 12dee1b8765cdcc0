/*
 * Draws a label's outline and shadow as child text labels behind a shared update, and its gradient
 * or texture by switching the shader of the label's own material. No field refers to the copies:
 * they are found by child name, created when missing and destroyed when their flag is off. Changes
 * to the public settings show only after UpdateEffects runs, which copies the current text and
 * style to the children and then applies at most one fill.
 */
namespace Korvat.GUIEngine.Components;

/// <content>Outline and shadow, which are offset copies of the text, and the gradient and texture fills.</content>
public sealed partial class GUILabel
{
    /// <summary>
    /// Local z of the copies. The two values differ so that the text at 0, the outline and the
    /// shadow each lie at their own depth.
    /// </summary>
    private const float OUTLINE_DIST = 0.025f;
    private const float SHADOW_DIST = 0.04f;
    private const string OutlineName = "Outline";
    private const string ShadowName = "Shadow";

    public bool needOutline;
    public Color outlineColor = new(0, 0, 0);
    public float outlineWidth = 1;
    public bool needShadow;
    public Color shadowColor = new(0, 0, 0);
    public Vector2 shadowDirection = new(1, -2);
    public bool useGradient;
    public bool useCenterGradientColor;
    public Color gradientTopColor = new(1, 1, 1);
    public Color gradientCenterColor = new(1, 1, 1);
    public Color gradientBottomColor = new(1, 1, 1);

    /// <summary>Ignored if <see cref="useGradient"/> is set.</summary>
    public bool useTexture;
    public Texture? texture;
    public Vector2 textureTiling = Vector2.One;

    /// <summary>
    /// The gradient has to come before the texture because it clears useTexture. The copies read
    /// the shared material before either fill changes the shader in the same call.
    /// </summary>
    public void UpdateEffects()
    {
        UpdateOutlines();
        UpdateShadow();
        UpdateGradient();
        UpdateTexture();
    }

    /// <summary>Returns the parent of the four outline copies, creating it if necessary.</summary>
    public Transform CreateOutlines()
    {
        // Existing copies keep their positions, so outlineWidth is read only on creation. Call
        // DestroyOutlines first to apply a new width.
        if (Transform.GetChild(OutlineName) is { } existing)
            return existing;
        var outline = new SceneObject(OutlineName, Transform).Transform;
        // The width scales x and y but not the depth: a width of 2 puts the first copy at (2, -2,
        // 0.025).
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(1, -1), new(1, 1), new(-1, 1), new(-1, -1)])
            CreateCopy(OutlineName, outline, new(corner * outlineWidth, OUTLINE_DIST));
        return outline;
    }

    public void DestroyOutlines() => Objects.DestroyNow(Transform.GetChild(OutlineName)?.SceneObject);

    /// <summary>Returns the shadow copy, creating it if necessary.</summary>
    public Transform CreateShadow() =>
        Transform.GetChild(ShadowName) ?? CreateCopy(ShadowName, Transform, new(shadowDirection, SHADOW_DIST));

    public void DestroyShadow() => Objects.DestroyNow(Transform.GetChild(ShadowName)?.SceneObject);

    private void UpdateOutlines()
    {
        if (!needOutline)
        {
            DestroyOutlines();
            return;
        }
        foreach (var copy in CreateOutlines().Children)
            UpdateCopy(copy, outlineColor);
    }

    private void UpdateShadow()
    {
        if (needShadow)
            UpdateCopy(CreateShadow(), shadowColor);
        else
            DestroyShadow();
    }

    private void UpdateGradient()
    {
        if (!useGradient)
            return;
        // Both fills set the shader of the same material, so only one can apply. The flag stays
        // cleared even if useGradient is switched off later.
        useTexture = false;
        var fill = UseFill(useCenterGradientColor ? "Custom/Custom Text TripleGradient" : "Custom/Custom Text Gradient");
        fill.Set("_TopGradientColor", gradientTopColor);
        fill.Set("_CenterGradientColor", gradientCenterColor);
        fill.Set("_BottomGradientColor", gradientBottomColor);
    }

    private void UpdateTexture()
    {
        if (!useTexture)
            return;
        var fill = UseFill("Custom/Custom Text Textured");
        fill.Set("_Wallpaper", texture);
        fill.Set("_WallpaperTiling", new Vector4(textureTiling, 0, 0));
    }

    /// <summary>Gives the label its own material with this shader, and returns that material's values.</summary>
    private ShaderValues UseFill(string shader)
    {
        var material = textMesh.Material!;
        material.Shader = Shader.Find(shader)!;
        return material.Values;
    }

    private Transform CreateCopy(string name, Transform parent, Vector3 offset)
    {
        var copy = new SceneObject(name, parent) { Layer = SceneObject.Layer };
        copy.Add<TextLabel>();
        copy.Transform.LocalPosition = offset;
        return copy.Transform;
    }

    /// <summary>
    /// Copies are plain labels that do not follow the main one, so every setting is transferred
    /// again on each update.
    /// </summary>
    private void UpdateCopy(Transform copy, Color color)
    {
        var label = copy.SceneObject.Get<TextLabel>()!;
        (label.Horizontal, label.Vertical, label.LineSpacing) = (textMesh.Horizontal, textMesh.Vertical, textMesh.LineSpacing);
        (label.Font, label.FontSize, label.Style, label.HasMarkup) = (textMesh.Font, textMesh.FontSize, textMesh.Style, textMesh.HasMarkup);
        label.SharedMaterial = textMesh.SharedMaterial;
        // Multiplying the alphas fades the copies with the text: an outline alpha of 0.8 on text
        // at 0.5 gives 0.4.
        label.Color = color with { A = color.A * textMesh.Color.A };
        label.Text = pureText;
    }
}
