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
        FilePath = BalanceUtils.GenerateBalanceFilePath(ServerDefinitions.BALANCE_FOLDER, 1, "balance", Version);
        Content = new CryptoService().EncryptStringAESToBytes(text);
    }

    public BalanceService Rows { get; } = new();
    public int Version { get; }
    public string FilePath { get; }
    public byte[] Content { get; }

    public static ServedBalance Read(ServerOptions options)
    {
        var (secret, salt) = CryptoSettings.Load(Path.Combine(options.DataFolder, "secrets"));
        new CryptoService().Init(salt, secret);
        var document = JsonParser.ParseObject(File.ReadAllText(Path.Combine(options.PackedFolder, "balance.json")));
        ClosedParts.CloseIn(document);
        return new(document);
    }
}
