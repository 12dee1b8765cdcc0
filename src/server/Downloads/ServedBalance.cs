using System.Text;
using Korvat.Security;
using Talvo.Balance;
using Talvo.Balance.Utils;

namespace Talvo.Server.Downloads;

/// <summary>The balance: the file that the client loads, and the same rows for the server's own rules.</summary>
internal sealed class ServedBalance
{
    private ServedBalance(JObject document)
    {
        Rows.InitBalance(document);
        var text = document.ToJson();
        Version = ContentVersion.Of(Encoding.UTF8.GetBytes(text));
        Path = BalanceUtils.GenerateBalanceFilePath(ServerDefinitions.BALANCE_FOLDER, 1, "balance", Version);
        File = new CryptoService().EncryptStringAESToBytes(text);
    }

    public BalanceService Rows { get; } = new();
    public int Version { get; }
    public string Path { get; }
    public byte[] File { get; }

    public static ServedBalance Read(ServerOptions options)
    {
        var (secret, salt) = CryptoSettings.Load(System.IO.Path.Combine(options.DataFolder, "secrets"));
        new CryptoService().Init(salt, secret);
        var document = JsonParser.ParseObject(System.IO.File.ReadAllText(System.IO.Path.Combine(options.PackedFolder, "balance.json")));
        ClosedParts.CloseIn(document);
        return new(document);
    }
}
