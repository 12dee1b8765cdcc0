using Talvo.Content.Screen;
using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class GeneralAssetCatalog : Catalog<GeneralAssetDataBase, GeneralAssetData>
{
    protected override GeneralAssetData[] Entries =>
        [
            new()
            {
                AmbientSoundAudioSource = Asset("AmbientSound"),
                DefaultIngameCamera = Asset("Camera"),
                GeneralCamera = Asset("general_IngameCam"),
                FlyCamera = Asset("general_FlyCam"),
                Skydome = Asset("Skydome"),
                GUI_EnvironmentMoodChanger = Asset("GUI_Moods"),
                GUI_ProgressBar = Asset(GeneralWidgets.ProgressBar),
                GUI_InputField = Asset(GeneralWidgets.InputField),
                TEX_White1x1 = Asset(GeneralWidgets.WhiteSprite),
            },
        ];
}
