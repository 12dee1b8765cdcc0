using Korvat.Analytics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Korvat.MicroTransaction;
using Stage;
using Talvo.Ads;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Data.Environment;
using Talvo.Events;
using Talvo.MoodSetting;

namespace Talvo.GUI;

/// <summary>The game's single entry point to its screens. Callers pass localized texts and await the player's response.</summary>
public partial class GUIService : IService
{
    /// <summary>The level-up that waits for its popup. The screen that shows it resets it.</summary>
    public LevelUpInfo LevelInfo;

    /// <summary>The login reward that waits for its popup. The screen that shows it resets it.</summary>
    public DailyLoginRewardInfo LoginRewardInfo;

    private BalanceService _balanceService = null!;
    private UserService _userService = null!;
    private InventoryService _inventoryService = null!;
    private DailyDealService _dailyDealService = null!;
    private SpecialOfferService _specialOfferService = null!;
    private MicroTransactionService _microTransactionService = null!;
    private LocalizationService _localizationService = null!;
    private TimeService _timeService = null!;
    private AdService _adService = null!;
    private AssetManager _assetManager = null!;
    private AccountService _accountService = null!;
    private XPSystemService _xpSystemService = null!;
    private AnalyticsService _analyticsService = null!;
    private GUIEvents _guiEvents = null!;
    private GUIManager _guiManager = null!;
    private EnvironmentMoodSetter _guiMoodChangerResource = null!;
    private EnvironmentMoodSetter? _guiMoodChangerInstance;

    public void Initialize()
    {
        _fontTemplates = PackedResources.Load<FontTemplates>(nameof(FontTemplates));
        _analyticsService = ServiceLocator.Get<AnalyticsService>();
    }

    /// <summary>The second stage of the set-up. Call it once, when the local asset bundles are loaded.</summary>
    public void Init()
    {
        _balanceService = ServiceLocator.Get<BalanceService>();
        _userService = ServiceLocator.Get<UserService>();
        _inventoryService = ServiceLocator.Get<InventoryService>();
        _dailyDealService = ServiceLocator.Get<DailyDealService>();
        _specialOfferService = ServiceLocator.Get<SpecialOfferService>();
        _microTransactionService = ServiceLocator.Get<MicroTransactionService>();
        _localizationService = ServiceLocator.Get<LocalizationService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _xpSystemService = ServiceLocator.Get<XPSystemService>();
        _adService = ServiceLocator.Get<AdService>();
        _assetManager = ServiceLocator.Get<AssetManager>();
        _accountService = ServiceLocator.Get<AccountService>();
        _guiManager = ServiceLocator.Get<GUIManager>();
        _guiEvents = EventLocator.Find<GUIEvents>();

        // Views are read in the background while the game logs in, so that opening one does not stall a frame.
        _assetManager.ReadAhead(AssetDataBase.All<GUIPanelData>(DataBaseType.GUIPanels).Select(panel => panel.GUIPanel));
        _assetManager.ReadAhead(LargeItemAssets);

        var assets = GeneralAssetData.GetData();
        var posters = AssetDataBase.All<EnvironmentData>(DataBaseType.Environments).SelectMany(environment => environment.Posters);
        _assetManager.ReadAhead([assets.GUI_3DGlobe, .. posters]);
        _baseSprite = LoadSprite(assets.TEX_White1x1)!;
        _guiMoodChangerResource = _assetManager.LoadAsset<EnvironmentMoodSetter>(assets.GUI_EnvironmentMoodChanger)!;
        EnableGUIMood();

        EventLocator.Find<DailyLoginRewardEvents>().RewardClaimable.AddListener(this, DailyLoginRewardClaimable);
        EventLocator.Find<XPSystemEvents>().LevelChanged.AddListener(this, UserLevelChanged);
        _guiManager.ComponentsChecked.AddListener(this, CheckMainNavigator);
        _guiEvents.GetBonusRewardClicked.AddListener(this, OnGetBonusRewardClicked);
        _guiEvents.RewardAnimVideoClicked.AddListener(this, OnRewardAnimVideoClicked);
        _guiEvents.ShowInterstitialAd.AddListener(this, OnShowInterstitialAd);
        _guiEvents.ShowRateMe.AddListener(this, OnShowRateMe);
        _accountService.OnUserLoggedIn.AddListener(this, OnUserLoggedIn);
    }

    /// <summary>Applies the lighting of the menus' 3D content and shows their backdrop, also between two screens.</summary>
    public void EnableGUIMood()
    {
        if (_guiMoodChangerInstance.Exists())
            return;

        _guiMoodChangerInstance = Objects.Instantiate(_guiMoodChangerResource);
        _guiMoodChangerInstance.Init(_guiManager.GUICamera);
        _guiMoodChangerInstance.ApplyPreset(0);
        _guiManager.KeepsFullScreenBg = true;
    }

    public void DisableGUIMood()
    {
        _guiMoodChangerInstance?.DeInit();
        Objects.Destroy(_guiMoodChangerInstance?.SceneObject);
        _guiMoodChangerInstance = null;
        _guiManager.KeepsFullScreenBg = false;
    }

    private void UserLevelChanged(int level) => LevelInfo = new(ShowLevelUp: true, level);

    private void DailyLoginRewardClaimable(int day) => LoginRewardInfo = new(ShowDailyLoginReward: true, day);
}

public record struct LevelUpInfo(bool ShowLevelUp, int Level);

public record struct DailyLoginRewardInfo(bool ShowDailyLoginReward, int Day);
