/*
 * Runs the appearance screen for the hero in the camp. Initialize binds buttons, tabs and panels;
 * ShowImp loads the worn set, applies the opening arguments and shows the first panel. After that
 * a panel writes each choice to the shared FashionUIControl and calls onSelectFashion, which
 * updates the offer and the preview. Answers to purchases and saves arrive as events that reload
 * ownership or the worn set. The try-on slots must be loaded before a panel is shown, since the
 * panel takes its selection from them.
 */
using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.logic.fashion.e;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.fashion.FashionStringTable;

namespace game.ui.uidata.fashion;

/// <summary>
/// The appearance screen: the player tries fashions on, buys them and saves what the hero wears. It works only in the camp.
/// </summary>
public sealed partial class FashionUIData : UIBaseData
{
    /// <summary>Indexed by <see cref="FASHION_TYPE"/>, like the tabs and the panels.</summary>
    private static readonly string[] s_tabNames = ["Color", "Head", "Cloth", "Dorsum", "Weapon", "Pet", "Action"];

    private Toggle[] m_titleList;
    /// <summary>
    /// The same FashionItem stands at 1, 2, 3 and 5, so a change to it affects four tabs.
    /// </summary>
    private BaseFashionInfo[] m_panels;
    private Node m_content;
    private RoleStage m_stage;
    private FashionOffer m_offer;
    private FASHION_TYPE m_currFashionType;

    private static FashionUIControl tryOn => FashionUIControl.getInstance();

    /// <summary>
    /// Looked up on each use instead of being kept, so callers that test it stop working on a hero
    /// once the player has left the lobby.
    /// </summary>
    private static BattleUnit? heroInCamp => LocalPlayer.isInLobby ? LocalPlayer.hero : null;

    protected override void Initialize()
    {
        Node.OnClick("Close_Button", closeSelf);
        m_content = Node.Need("Content");
        m_content.OnClick("Commit", saveCurFashion);
        m_content.OnClick("Reset", onReset);
        m_stage = new RoleStage(m_content.Need("Rolemodel/3d"), m_content.Need("DragArea"));
        m_offer = new FashionOffer(m_content.Need("Info"));
        // The position in s_tabNames becomes the type: "Weapon" is at index 4, so its click passes
        // (FASHION_TYPE)4.
        m_titleList = [.. s_tabNames.Select((name, type) =>
            m_content.OnClick($"TypeList/{name}", () => onClickType((FASHION_TYPE)type)).Need<Toggle>())];

        var details = m_content.Need("Info/Details");
        var items = new FashionItem(details.Need("Item"), onSelectFashion);
        m_panels =
        [
            new FashionColor(details.Need("Color"), onSelectFashion),
            items, // heads
            items, // clothes
            items, // back pieces
            new FashionWeapon(details.Need("Weapon"), onSelectFashion),
            items, // pets
            new FashionText(details.Need("Text"), onSelectFashion),
        ];
    }

    protected override void ShowImp()
    {
        m_content.Active = heroInCamp != null;
        if (heroInCamp is not { } hero)
            return;
        // Missing arguments, or ones of another type, become type 0 and fashion 0: the first tab
        // opens and nothing extra is tried on.
        var opening = args as FashionUIDataParams? ?? default;
        foreach (var (type, tab) in m_titleList.Index())
            tab.Node.Need<Label>("Label").Text = FashionType.getName((FASHION_TYPE)type);
        // Forgets the slots of the last opening, so the colour panel starts at hair again and the
        // weapon panel looks at the hero's hands anew.
        foreach (var panel in m_panels)
            panel.resetLocalVars();
        refreshOwned();
        // Must come before the opening fashion is tried on, because it overwrites all try-on
        // slots.
        initRolePreview(hero);
        if (opening.fashionID != 0 && FashionInfoControl.getInstance().findDataByFashionID(opening.fashionID) is { } entry)
            tryOn.onClickData(entry, (FASHION_SLOT_TYPE)entry.slotType);
        setupFashionList(opening.fashionType);
    }

    /// <summary>
    /// Code 0 means success; code 5, for instance, shows the failure text followed by ", code : 5".
    /// </summary>
    private static void toastResult(int code, LangText success, LangText failure) =>
        Toast.low(code == 0 ? success.getText() : $"{failure.getText()}, code : {code}");

    /// <summary>
    /// Saves at once if each fashion tried on is owned. Otherwise it asks first, then puts the worn
    /// entries back in the unowned slots. If such a worn entry is itself no longer owned,
    /// getNewEquipFashionDatas leaves that slot empty.
    /// </summary>
    private static void saveCurFashion()
    {
        var unowned = tryOn.filterUnOwnedSlotInTryEquip();
        if (unowned.Count == 0)
        {
            FashionCommand.doSaveFashion(tryOn.getNewEquipFashionDatas());
            return;
        }
        CommitTip.confirm(NotHaveFashionNoSave, () =>
        {
            // Doesn't check again: an expired worn fashion would repeat the question endlessly.
            tryOn.resetUnOwnedFashionSlots(unowned);
            FashionCommand.doSaveFashion(tryOn.getNewEquipFashionDatas());
        });
    }

    private static void refreshOwned()
    {
        if (LocalPlayer.account is { } account)
            FashionInfoControl.getInstance().setupOwnedFashion(account.fashionControl.fashions);
    }

    /// <summary>
    /// Drops the try-on choices and hidden flags. The model gets its new look only when a panel is
    /// shown next and reports its selection.
    /// </summary>
    private void initRolePreview(BattleUnit hero)
    {
        tryOn.refreshEquipedFashion(hero);
        m_stage.faceFront();
    }

    private void onClickType(FASHION_TYPE type)
    {
        if (type != m_currFashionType)
            setupFashionList(type);
    }

    /// <summary>
    /// Hides the old panel before showing the new one, because both can be the same object: from
    /// heads to clothes, the reverse order would leave it hidden.
    /// </summary>
    private void setupFashionList(FASHION_TYPE type)
    {
        m_panels[(int)m_currFashionType].hide();
        m_currFashionType = type;
        m_titleList[(int)type].Value = true;
        refreshFashion();
    }

    private void refreshFashion()
    {
        if (heroInCamp is { } hero)
            m_panels[(int)m_currFashionType].show(m_currFashionType, hero);
    }

    private void onSelectFashion(UIFashionData? entry)
    {
        if (heroInCamp is not { } hero)
            return;
        m_offer.show(entry, hero);
        m_stage.tryOn(hero, tryOn.getTryEquipFashionDatas());
    }

    private void onReset()
    {
        Toast.low(FashionHasReset);
        showWornSet();
    }

    private void showWornSet()
    {
        if (heroInCamp is { } hero)
            initRolePreview(hero);
        refreshFashion();
    }

    private void finishBuyFashion(int code)
    {
        toastResult(code, BuyFashionSuccess, BuyFashionFail);
        showOwned();
    }

    /// <summary>
    /// Leaves the try-on set alone, unlike showWornSet, so a purchase doesn't undo what the player
    /// is combining.
    /// </summary>
    private void showOwned()
    {
        refreshOwned();
        refreshFashion();
    }

    /// <summary>
    /// Reloads the worn set after a failure too, so the screen returns to what the hero really
    /// wears.
    /// </summary>
    private void finishSaveFashion(int code)
    {
        toastResult(code, SaveFashionSuccess, SaveFashionFail);
        showWornSet();
    }

    [RegisterEvent(typeof(BuyFashionEvent))]
    public sealed class onBuyFashionEvent()
        : ShownScreenEventHandler<FashionUIData, BuyFashionEvent>(static (screen, e) => screen.finishBuyFashion(e.code));

    // The fashion can come before or after the answer to its purchase.
    [RegisterEvent(typeof(GetFashionEvent))]
    public sealed class onGetFashionEvent()
        : ShownScreenEventHandler<FashionUIData, GetFashionEvent>(static (screen, _) => screen.showOwned());

    [RegisterEvent(typeof(SaveEquipFashionEvent))]
    public sealed class onSaveEquipFashionEvent()
        : ShownScreenEventHandler<FashionUIData, SaveEquipFashionEvent>(static (screen, e) => screen.finishSaveFashion(e.code));
}
