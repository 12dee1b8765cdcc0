/*
 * Gathers the fixed names that server tools must agree on, so that each is spelled in one place.
 * Apart from the application SKU, they are compile-time constants: an assembly that uses one
 * carries its own copy and must be rebuilt after a change.
 */
using Stage;

namespace Talvo.Definitions;

/// <summary>Names used by the server tools: folders, instance tags, access tokens, settings and languages.</summary>
public static class ServerDefinitions
{
    public const string DEV_GAME_SERVER_NAME = "dev";
    public const string TALVO_GAME_SERVER_PROJECT = "talvo-game-server";
    public const string LOCALIZATION_FOLDER = "Localizations";
    public const string ASSETBUNDLE_FOLDER = "Assetbundles";
    public const string SCHEME_FOLDER = "Schemes";
    public const string HEALTH_CHECK_PATH = "health_check";
    public const string TALVO_LOAD_BALANCER_NAME = "TalvoGameHosts";
    public const string PG_UPDATE_SCRIPT = "pgupdatescript";
    public const string PG_SCHEME_SCRIPT = "pgschemescript";
    public const string BALANCE_FOLDER = "Balances";
    public const string AB_TEST_FOLDER = "ABTest";
    public const string NEWS_FOLDER = "News";
    /// <summary>
    /// Same texts as the EC2TAG_ENVIRONMENT values below, but declared separately; a change to one
    /// pair does not reach the other.
    /// </summary>
    public const string ENVIRONMENT_DEVELOP = "develop";
    public const string ENVIRONMENT_MASTER = "master";
    /// <summary>
    /// From here to EC2TAG_BUILD_NUMBER these are tag keys; the remaining EC2TAG constants are
    /// values to store under such keys.
    /// </summary>
    public const string EC2TAG_NAME = "Name";
    public const string EC2TAG_ENV = "Env";
    /// <summary>
    /// A different key from EC2TAG_ENV: a tag stored as "Env" is not found under "Environment".
    /// </summary>
    public const string EC2TAG_ENVIRONMENT = "Environment";
    public const string EC2TAG_COMMENT = "Comment";
    public const string EC2TAG_PROJECT = "Project";
    public const string EC2TAG_BUILD_NUMBER = "BuildNumber";
    public const string EC2TAG_GAME_SERVER_NAME = "Talvo Webserver";
    public const string EC2TAG_GAME_SERVER_PROJECT = "talvo-game-server";
    public const string EC2TAG_ENVIRONMENT_DEVELOP = "develop";
    public const string EC2TAG_ENVIRONMENT_MASTER = "master";
    /// <summary>
    /// The constants from here on name access tokens and are not the tokens themselves. Some texts
    /// are shorter than their constants, such as "upload_db_script", so use the constant rather
    /// than deriving the text.
    /// </summary>
    public const string ACCESSTOKENS = "accesstokens";
    public const string BASE_ACCESS_TOKEN = "base_access_token";
    public const string GET_GAMESERVER_CONFIG_TOKEN = "get_gameserver_config_token";
    public const string LIST_GAMESERVER_CONFIG_TOKEN = "list_gameserver_config_token";
    public const string REFRESH_BALANCE_TOKEN = "refresh_balance_token";
    public const string REGISTER_GAMESERVER_BUILD_TOKEN = "register_gameserver_build_token";
    public const string GET_GAMECLIENT_CONFIG_TOKEN = "register_gameclient_build_token";
    public const string UPLOAD_DB_UPDATE_SCRIPT_TOKEN = "upload_db_script";
    public const string RUN_DATABASE_SCRIPT_TOKEN = "run_database_script";
    public const string REFRESH_CACHING_TOKEN = "refresh_caching_token";
    public const string IN_APP_PURCHASE_TOKEN = "in_app_purchase_token";
    public const string LOCALIZATION_TOKEN = "localization_token";
    public const string LEVEL_EDITOR = "level_editor";
    public const string ASSET_BUNDLE = "asset_bundle";
    public const string PRICE_REFRESH = "price_refresh";
    /// <summary>
    /// This and the next two are names of settings, not their values.
    /// </summary>
    public const string ACCESS_KEY = "accesskey";
    public const string SECRET = "secret";
    public const string BUCKET_NAME = "bucket";
    public const string DEFAULT_TEXT = "DefaultText";
    public const string ENGLISH_TEXT = "English";
    /// <summary>
    /// Language codes are two upper-case letters; an ordinal comparison with "en" fails.
    /// </summary>
    public const string LANGUAGE_CODE_ENGLISH = "EN";
    public const string LANGUAGE_CODE_FRENCH = "FR";
    public const string LANGUAGE_CODE_ITALIAN = "IT";
    public const string LANGUAGE_CODE_GERMAN = "DE";
    public const string LANGUAGE_CODE_SPANISH = "ES";
    public const string LANGUAGE_CODE_PORTUGUESE = "PT";
    public const string LANGUAGE_CODE_RUSSIAN = "RU";
    public const string LANGUAGE_CODE_KOREAN = "KO";
    public const string LANGUAGE_CODE_JAPANISE = "JA";

    /// <summary>
    /// A property rather than a constant, because the package id is only known at run time; each
    /// access reads it again.
    /// </summary>
    public static string TALVO_APPLICATION_SKU => Application.PackageId;
}
