using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>The schemes that a run may use.</summary>
[Authored]
public class SetData : IData
{
    public SetType Set;
    public SchemeData[] Schemes = [];
}

public class SchemeDataBase : DataBase<SetData>;
