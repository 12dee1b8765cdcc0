/*
 * Supplies one record with the prefabs of the sound, music and GUI sound managers, each found by
 * its asset name.
 */
using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class OnStartCatalog : Catalog<OnStartDataBase, OnStartData>
{
    protected override OnStartData[] Entries =>
        [
            new()
            {
                SoundManager = Asset("SoundManager"),
                MusicManager = Asset("MusicManager"),
                GuiSoundManager = Asset("GUISoundManager"),
            },
        ];
}
