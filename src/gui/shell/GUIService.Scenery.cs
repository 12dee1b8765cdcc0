using Stage;
using Talvo.Data.Environment;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>The 3D agents and the backdrop that the menus share.</content>
public partial class GUIService
{
    private CharacterRenderer? _characterRendererInstance;

    public CharacterRenderer GetCharacterRenderer()
    {
        if (_characterRendererInstance.Exists())
            return _characterRendererInstance;

        _characterRendererInstance = Objects.Instantiate(PackedResources.Load<CharacterRenderer>(nameof(CharacterRenderer))!);
        _characterRendererInstance.Name = nameof(CharacterRenderer);
        _characterRendererInstance.Transform.Position = new(0, -100, -10);
        return _characterRendererInstance;
    }

    /// <summary>Shows the blurred environment behind all menu pages.</summary>
    public void SetBackdrop(GameEnvironmentType environment) =>
        _guiManager
            .FullscreenBg?.Get<SpriteRenderer>()
            ?.Sprite = LoadSprite(EnvironmentData.GetEnvironmentDataByType(environment).Backdrop);
}
