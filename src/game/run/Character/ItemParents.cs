using Stage;

namespace Talvo.Character;

/// <summary>The model's attachment points for items.</summary>
public class ItemParents : Script
{
    public Transform? Weapon;
    public Transform? JetPack;
    public Transform? Hoverboard;
}
