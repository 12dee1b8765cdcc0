namespace Talvo.Definitions;

/// <summary>Ids of the collectable puzzles.</summary>
public enum CollectionMaterialType : uint
{
    Picture1 = 0x08_01_01_01,
    Picture2,
    Picture3,
    Picture4,
    Picture5,
    Picture6,
}
