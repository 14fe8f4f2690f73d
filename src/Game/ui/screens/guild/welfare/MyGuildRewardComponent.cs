/*
 * Connects the buttons of the guild's welfare page to their actions. Signing in goes out as a
 * request, the smith and the shop open the bag overlay with different parameters, and the skills
 * open a dialog that this page owns. After a sign-in or a skill upgrade, updateUI or
 * finishedSkillLevelUp brings the display up to date.
 */
using brav.vrk.battle.logic;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>The page of what the guild offers its members: the daily sign-in, its smith, its merchant and its skills.</summary>
public sealed class MyGuildRewardComponent : GuildPage
{
    [RowOf<UnitInfo>] private const uint FURNACE_UNIT_ID = 3;

    private readonly Button m_sign_btn;
    private readonly Node m_signNotice_go;
    private readonly GuildSkillPanel m_skillPanel;

    public MyGuildRewardComponent(Node root, Action<bool> setLock) : base(root, setLock)
    {
        // Must exist before the Skills button is connected below, since that handler is bound to
        // this very object.
        m_skillPanel = new(root.Need("SkillPanel"), setLock);
        m_sign_btn = root.OnClick("Sign/Open", () => request(new GuildSignCommand())).Need<Button>();
        m_signNotice_go = root.Need("Sign/Open/New");
        root.OnClick("Smith/Open", openSmith);
        root.OnClick("Shop/Open", openShop);
        root.OnClick("Skills/Open", m_skillPanel.show);
    }

    public override void show()
    {
        m_skillPanel.setActive(false);
        updateUI();
    }

    public void updateUI()
    {
        // One check drives both the notice and the button, so they cannot disagree.
        m_signNotice_go.Active = guild.checkCanGuildSign();
        m_sign_btn.setUsable(m_signNotice_go.Active);
    }

    public void finishedSkillLevelUp()
    {
        // Skipping the update loses nothing, because the dialog reads the skills afresh whenever
        // it is opened.
        if (!isShown || !m_skillPanel.isShown)
            return;
        m_skillPanel.updateGuildSkillPanel();
        m_skillPanel.updateTip();
    }

    private static void openSmith()
    {
        // Nothing opens without a battle or if its pool has no such unit, as the bag needs the
        // furnace as a parameter.
        if (LocalPlayer.battle?.unitPool.findUnitByID(FURNACE_UNIT_ID) is { } furnace)
            openBag(new(BagUIData.DetailType.ForgeEquip, furnace, openForgeType: BagUIData.OpenForgeType.Guild));
    }

    private static void openShop()
    {
        // Each row with an ID up to the level adds its shop: level 3 gives the shops of rows 1, 2
        // and 3. If there are none, the bag stays closed.
        var level = guild.getDevelopmentLevel(guild.getDevelopment(DEVELOPMENT_TYPE.DET_BUSINESSMAN));
        List<uint> shops =
        [
            .. GuildBusinessReader.getInstance().getAllItem().Values
                .Where(row => row.id <= level)
                .Select(static row => row.shopID),
        ];
        if (shops.Count > 0)
            openBag(new(BagUIData.DetailType.RegularShop, shopIDList: shops));
    }

    private static void openBag(BagUIData.BagUIDataParams param) => UIModule.getInstance().openOverlay(UIPaths.BAG, param);
}
