/*
 * Keeps the uncovered image in a render texture, which InitBlit creates and covers with the blit
 * material's pass 0. ApplyPiece then draws the masks of a piece's four edges into it with pass 1.
 * InitBlit must run before ApplyPiece, because it creates the textures and the material that the
 * edges are drawn with; UnlockPiece calls both in that order. A button created at the start saves
 * the current state to the data folder.
 */
using System.Numerics;
using Korvat.UI;
using Stage;
using Talvo.DevTools;

namespace Talvo.Rendering;

/// <summary>A prototype that uncovers an image piece by piece, by drawing the masks of the pieces' edges into its alpha channel.</summary>
public class Puzzle : Script
{
    /// <summary>
    /// In cells: how far an edge's mask is shifted from its cell towards that edge.
    /// </summary>
    private const float EdgeOffset = 1 / 3f;

    public string fileName = "puzzle";
    public Texture picture = null!;
    public Texture wallMask = null!;
    public Texture normalMask = null!;
    public Texture inverseMask = null!;
    public int rows = 2;
    public int columns = 2;
    public List<PuzzlePiece> pieces = [];
    private RenderTexture? _renderTexture;
    private RenderTexture? _tmpRenderTexture;
    private Material? _blitMaterial;
    private SceneObject? _debugCanvas;

    public enum PuzzlePieceEdgeType
    {
        Wall,
        Normal,
        Inverse,
    }

    private Material Material => SceneObject.Get<Renderer>()!.Material!;

    public string FilePath() => Path.Combine(Folders.Data, fileName + ".png");

    public bool HasSavedTexture() => File.Exists(FilePath());

    /// <summary>
    /// Reading throws if there is no file, so check HasSavedTexture first.
    /// </summary>
    public Texture LoadTexture()
    {
        var texture = new Texture(512, 512);
        texture.LoadImage(File.ReadAllBytes(FilePath()));
        return texture;
    }

    /// <summary>Saves the render texture as a PNG file, or the source texture if no piece has been applied yet.</summary>
    public void SaveRTToFile() => File.WriteAllBytes(FilePath(), (_renderTexture ?? picture).EncodePng());

    /// <summary>Starts again from the fully covered image.</summary>
    public void InitBlit()
    {
        // Later calls reuse the textures and the material; only the content is drawn anew, which
        // covers all pieces again.
        _renderTexture ??= new(picture.Width, picture.Height, hasDepth: false);
        _tmpRenderTexture ??= new(picture.Width, picture.Height, hasDepth: false);
        _blitMaterial ??= new(Shader.Find("Unlit/PuzzleBlit")!);
        Graphics.Blit(picture, _renderTexture, _blitMaterial, pass: 0);
        Material.MainTexture = _renderTexture;
    }

    /// <summary>Does nothing, because the render textures stay in use until the component is destroyed.</summary>
    public void DeinitBlit() { }

    /// <summary>Uncovers three of the first four pieces.</summary>
    public void UnlockPiece()
    {
        // Starting from the covered image makes repeated calls give the same result. The list must
        // hold at least four pieces, since index 3 is used.
        InitBlit();
        foreach (var index in (int[])[0, 1, 3])
            ApplyPiece(index);
    }

    public void ApplyPiece(int index)
    {
        var piece = pieces[index];
        // Holds the grid size in X and Y and the piece's column and row in Z and W. With 2 columns
        // and 2 rows, index 3 gives (2, 2, 1, 1).
        var cell = new Vector4(columns, rows, index % columns, index / columns);
        // The last argument is a 2x2 rotation: none for the top, a quarter turn for the right, a
        // half turn for the bottom and the opposite quarter turn for the left, so one mask serves
        // all four sides.
        ApplyEdge(piece.topEdgeType, cell + Vector4.UnitW * EdgeOffset, new(1, 0, 0, 1));
        ApplyEdge(piece.rightEdgeType, cell + Vector4.UnitZ * EdgeOffset, new(0, -1, 1, 0));
        ApplyEdge(piece.bottomEdgeType, cell - Vector4.UnitW * EdgeOffset, new(-1, 0, 0, -1));
        ApplyEdge(piece.leftEdgeType, cell - Vector4.UnitZ * EdgeOffset, new(0, 1, -1, 0));
    }

    public Texture GetEdgeMask(PuzzlePieceEdgeType edgeType) =>
        edgeType switch
        {
            PuzzlePieceEdgeType.Normal => normalMask,
            PuzzlePieceEdgeType.Inverse => inverseMask,
            _ => wallMask,
        };

    protected override void OnStart()
    {
        // Shows the source picture until InitBlit puts the render texture in its place.
        Material.MainTexture = picture;
        CreateSaveButton();
    }

    protected override void OnDestroyed()
    {
        Objects.Destroy(_debugCanvas);
        Objects.Destroy(_renderTexture);
        Objects.Destroy(_tmpRenderTexture);
    }

    private void CreateSaveButton()
    {
        const string caption = "SaveTexture";
        _debugCanvas = new("Puzzle - Canvas", isLayout: true);
        _debugCanvas.Add<Canvas>();
        _debugCanvas.Add<UIRaycaster>();
        // Creates an event system only if the scene has none, so that the button can receive
        // input.
        if (Objects.Find<EventSystem>() == null)
            EventSystem.Create();
        var button = _debugCanvas.Child(caption).Pin(anchor: Vector2.UnitY, min: new(0, -50), max: new(100, 0));
        button.AddButton(button.AddFill(OverlayBuilder.Grey(0.25f)), SaveRTToFile);
        button.Child("Caption").AddText(caption, size: 14, HorizontalAlign.Center);
    }

    private void ApplyEdge(PuzzlePieceEdgeType edgeType, Vector4 uvTransform, Vector4 rotation)
    {
        // The shader needs the image so far as input while it writes the render texture, so it
        // reads a copy. Each edge copies again, which lets the edges add up.
        Graphics.Blit(_renderTexture!, _tmpRenderTexture);
        _blitMaterial!.Values.Set("_BaseTex", _tmpRenderTexture);
        _blitMaterial.Values.Set("_UVTransform", uvTransform);
        _blitMaterial.Values.Set("_RotationMatrix", rotation);
        Graphics.Blit(GetEdgeMask(edgeType), _renderTexture, _blitMaterial, pass: 1);
    }

    [Authored]
    public class PuzzlePiece
    {
        public PuzzlePieceEdgeType topEdgeType;
        public PuzzlePieceEdgeType rightEdgeType;
        public PuzzlePieceEdgeType bottomEdgeType;
        public PuzzlePieceEdgeType leftEdgeType;
    }
}
