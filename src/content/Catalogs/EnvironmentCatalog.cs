using Talvo.Data;
using Talvo.Data.Environment;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class EnvironmentCatalog : ItemCatalog<EnvironmentDataBase, EnvironmentData, GameEnvironmentType>
{
    protected override EnvironmentData[] Entries => [Item(GameEnvironmentType.Venice)];
}
