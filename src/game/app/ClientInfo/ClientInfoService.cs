using Korvat.Core;
using Korvat.Logging;
using Talvo.Definitions;

namespace Talvo;

/// <summary>What this program is and which server environment it talks to.</summary>
public class ClientInfoService : IService
{
    private EnvironmentType? _environmentType;

    public void Initialize() { }

    public void SetEnvironmentType(EnvironmentType environmentType) => _environmentType = environmentType;

    /// <summary>Known from the handshake with the server on.</summary>
    public EnvironmentType GetEnvironmentType()
    {
        if (_environmentType is null)
            Log.Error("Client info service didn't set the _environmentType yet.");
        return _environmentType!.Value;
    }
}
