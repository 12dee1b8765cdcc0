using System.Numerics;
using Stage;
using Talvo.Effects;
using Talvo.Events;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>
/// Keeps the agents' menu models in a row below the GUI and renders one of them into a texture. All screens share one instance, from
/// <see cref="GUIService.GetCharacterRenderer"/>. Its camera runs while a screen references it, and a starting run clears it.
/// </summary>
public partial class CharacterRenderer : Script
{
    public const int TEXTURE_SIZE_SMALL = 1024;
    public const int TEXTURE_SIZE_MEDIUM = 1536;
    public const int TEXTURE_SIZE_LARGE = 2048;

    public Transform cameraParent = null!;
    public Camera _camera = null!;
    public Transform characterParent = null!;
    public Curve cameraMoveCurve = null!;

    /// <summary>The duration of a camera glide in seconds.</summary>
    public float cameraMoveTime;

    /// <summary>The distance between neighbouring agents.</summary>
    private readonly Vector3 step = new(2, 0, 0);
    private readonly HashSet<int> _references = [];
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private readonly GUIEvents _guiEvents = EventLocator.Find<GUIEvents>();
    private RenderTexture? _renderTexture;

    /// <summary>Null after a run has started, until the next <see cref="AddCharacterAsync"/>.</summary>
    public RenderTexture? GetRenderTexture() => _renderTexture;

    /// <param name="reference">The object id of a view that shows the texture.</param>
    public void Enable(int reference)
    {
        // Without a texture the camera would draw over the screen.
        if (_references.Add(reference) && _renderTexture != null)
            _camera.SceneObject.IsActive = true;
    }

    /// <inheritdoc cref="Enable"/>
    public void Disable(int reference)
    {
        if (_references.Remove(reference) && _references.Count == 0 && _camera.Exists())
            _camera.SceneObject.IsActive = false;
    }

    /// <summary>Releases the texture and destroys all models. They are created again on demand.</summary>
    public void Clear()
    {
        StopGlide();
        ReleaseRenderTexture();
        foreach (var entry in _characters)
            entry?.Destroy();
        Array.Clear(_characters);
    }

    protected override void OnAwake()
    {
        InitRenderTexture();
        _guiEvents.GameModeStarted.AddListener(Clear);
    }

    protected override void OnEnabled()
    {
        _userEvents.SelectedCharacterChanged.AddListener(OnSelectedCharacterChanged);
        _userEvents.CharacterRankUp.AddListener(OnCharacterRankUp);
    }

    protected override void OnDisabled()
    {
        _userEvents.SelectedCharacterChanged.RemoveListener(OnSelectedCharacterChanged);
        _userEvents.CharacterRankUp.RemoveListener(OnCharacterRankUp);
    }

    protected override void OnDestroyed()
    {
        _guiEvents.GameModeStarted.RemoveListener(Clear);
        Clear();
    }

    private void OnSelectedCharacterChanged(CharacterSkin previous, CharacterSkin current) =>
        GetEntry(current.ID)?.PlayAnimation(FxEventType.GUI_Selected);

    private void OnCharacterRankUp(CharacterSkin skin) => GetEntry(skin.ID)?.PlayAnimation(FxEventType.GUI_UpgradeCharacter);

    private void InitRenderTexture()
    {
        var size = Screen.Height switch
        {
            < 1280 => TEXTURE_SIZE_SMALL,
            < 1920 => TEXTURE_SIZE_MEDIUM,
            _ => TEXTURE_SIZE_LARGE,
        };
        _camera.Target = _renderTexture = new(size, size);
        _camera.SceneObject.IsActive = true;
    }

    private void ReleaseRenderTexture()
    {
        if (_camera.Exists())
        {
            _camera.Target = null;
            _camera.SceneObject.IsActive = false;
        }

        _renderTexture?.Release();
        _renderTexture.DestroySafe();
        _renderTexture = null;
    }
}
