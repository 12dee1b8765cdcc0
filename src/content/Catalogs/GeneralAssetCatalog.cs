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
            },
        ];
}
