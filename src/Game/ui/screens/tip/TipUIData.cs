using System.Numerics;
using brav.audio;
using brav.vrk.amulet.e;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.equip;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.tutorial;

namespace game.ui.uidata;

/// <summary>
/// Shows the details of whatever the player touches, above all screens. It stays open for the whole run; screens reach it
/// through <see cref="BagUIUtils"/>.
/// </summary>
public sealed class TipUIData : UIBaseData, IFrameStep
{
    /// <summary>The width that the share and compare buttons take to the right of a tip.</summary>
    private const float BUTTON_ROOM = 92;

    private static readonly Tip[] s_tipsThatMoveUp =
        [Tip.Item, Tip.Talent, Tip.AffixList, Tip.GuildSkill, Tip.Amulet, Tip.GuildMpRank, Tip.CurseAttrList, Tip.ItemUse];

    private readonly IUITips[] m_tips = new IUITips[(int)Tip.Count];
    private readonly Node[] m_tipNodes = new Node[(int)Tip.Count];
    private Node m_container;
    private Node m_anchor;
    private ShareButton m_btnShare;
    private CompareButton m_btnCompare;
    private BattleUnit? m_hero;
    private Tip m_tipType;

    /// <summary>The top screen when the tip appeared. The tip goes when another takes its place.</summary>
    private UIBaseData? m_screen;

    /// <summary>What the player had touched when the tip appeared. The tip goes when anything else beside it is touched.</summary>
    private Node? m_touched;

    /// <summary>The open tip, apart from a congratulation, which hides itself.</summary>
    public Tip? shownTip => m_tipType != Tip.Congratulation && m_tipNodes[(int)m_tipType].Active ? m_tipType : null;

    private static UIBaseData? topScreen => UIModule.getInstance().getTop();

    public void showTip(Tip type, object? data, Vector3 position, BattleUnit? hero, string? tipDesc)
    {
        hideAllTips();
        m_tipType = type;
        m_hero = hero;
        if (data == null)
            return;
        (m_screen, m_touched) = (topScreen, Touches.Selected);
        playSound(type);
        if (type == Tip.Equip)
            data = data is Item item ? new EquipOrigin(hero, item, tipDesc ?? "") : null;
        updateContainerPostition(position);
        m_tips[(int)type].show(hero, data);
        keepOnScreen(type);
    }

    /// <summary>Hides every tip except the congratulation, which hides itself.</summary>
    public void hideAllTips()
    {
        for (Tip type = 0; type < Tip.Count; type++)
            if (type != Tip.Congratulation)
                hideTip(type);
    }

    public void hideTip(Tip type)
    {
        m_tips[(int)type].hide();
        showShare(false);
        hideCompare();
    }

    public void showShare(bool isShown) => m_btnShare.setActive(isShown);

    /// <param name="item">The item that the owner wears in the slot of the tip's item; null disables the button.</param>
    public void showCompare(Item? item, BattleUnit? owner)
    {
        m_btnCompare.setActive(true);
        m_btnCompare.setData(owner, item);
    }

    public void hideCompare() => m_btnCompare.setActive(false);

    public void updateContainerPostition(Vector3 position)
    {
        m_container.WorldPosition = position;
        m_anchor.LocalPosition = Vector3.Zero;
    }

    /// <summary>Whether a tap closes the tip. Those with a level-up button have a close button instead.</summary>
    public bool checkNeedClose() => m_tipType is not (Tip.Talent or Tip.GuildSkill);

    void IFrameStep.OnFrame()
    {
        if (shownTip != null && (topScreen != m_screen || isTouchedElsewhere()))
            hideAllTips();
    }

    protected override void Initialize()
    {
        m_container = Node.Need("Container");
        m_anchor = m_container.Need("Anchor");
        createPanels();
        foreach (var type in s_tipsThatMoveUp)
            m_tips[(int)type].setFixPosition(fixPosition);
        m_btnShare = new ShareButton(m_anchor.Need("Share"), onPressShare);
        m_btnCompare = new CompareButton(m_anchor.Need("Compare"));
        takeEvent<HideAmuletTipButtonsEvent>(_ => ((AmuletTips)m_tips[(int)Tip.Amulet]).hideAllButtons());
    }

    protected override void ShowImp() => Array.ForEach(m_tips, tip => tip.onClick = onClickTip);

    protected override void HideImp() => Array.ForEach(m_tips, static tip => tip.onClick = null);

    private static void playSound(Tip type)
    {
        if (type is Tip.Item or Tip.Equip)
            UISfxModule.getInstance().playByName("selectEquip");
        else if (type == Tip.Skill)
            UISfxModule.getInstance().playByName("selectSkill");
        else if (type == Tip.TaoismAbility)
            UISfxModule.getInstance().playByName("selectAbility");
    }

    /// <summary>The tutorial's cover hands its touches on, also to the tip's own buttons.</summary>
    private bool isTouchedElsewhere() =>
        Touches.Selected is var touched && touched != m_touched
        && touched?.IsBelow(Node) != true && touched?.GetAbove<TutorialUIData>() == null;

    private void createPanels()
    {
        add(Tip.Item, "ItemTips", static go => new ItemTips(go));
        add(Tip.Equip, "EquipmentTips", static go => new EquipTips(go));
        add(Tip.Skill, "SkillTips", static go => new SkillTips(go));
        add(Tip.TaoismAbility, "AbilityTips", static go => new AbilityTips(go));
        add(Tip.Gem, "GemTips", static go => new GemTips(go));
        add(Tip.Attribute, "AttributeTips", static go => new AttributeTips(go));
        add(Tip.Moqi, "MoqiTips", static go => new MoqiTips(go));
        add(Tip.BossAbility, "BossAbilityTips", static go => new BossAbilityTips(go));
        add(Tip.Congratulation, "CongratulationTips", static go => new CongratulationTips(go));
        add(Tip.Reward, "RewardItemTips", static go => new RewardItemTips(go));
        add(Tip.Mokuai, "MokuaiTips", static go => new MokuaiTips(go));
        add(Tip.MagicBottle, "MagicBottleTips", static go => new MagicBottleTips(go));
        add(Tip.ForgeMaterial, "ForgeMaterialTips", static go => new ForgeMaterialTips(go));
        add(Tip.HandBook, "HandBookTips", static go => new HandBookTips(go));
        add(Tip.Talent, "TalentTips", static go => new TalentTips(go));
        add(Tip.TalentTree, "TalentTreeTips", static go => new TalentTreeTips(go));
        add(Tip.AffixList, "AffixListTips", static go => new AffixListTips(go));
        add(Tip.GuildSkill, "GuildSkillTips", static go => new GuildSkillTips(go));
        add(Tip.CurseBottle, "CurseBottleTips", static go => new CurseBottleTips(go));
        add(Tip.Amulet, "AmuletTips", static go => new AmuletTips(go));
        add(Tip.GuildMpRank, "GuildMpRankTips", static go => new GuildMpRankTips(go));
        add(Tip.CurseAttrList, "CurseAttrListTips", static go => new CurseAttrListTips(go));
        add(Tip.ItemUse, "ItemUseTips", static go => new ItemUseTips(go));

        void add(Tip type, string name, Func<Node, IUITips> create)
        {
            m_tipNodes[(int)type] = m_anchor.Need(name);
            m_tips[(int)type] = create(m_tipNodes[(int)type]);
        }
    }

    /// <summary>Moves the container up if the panel's lower edge is below the screen.</summary>
    private void fixPosition(float bottomLineYPos)
    {
        var position = m_container.LocalPosition;
        var overflow = Math.Min(Screen.Height / 2 + position.Y + bottomLineYPos, 0);
        m_container.LocalPosition = new Vector3(position.X, position.Y - overflow, 0);
    }

    /// <summary>Clamps the tip to the screen on all sides; <see cref="fixPosition"/> only moves some panels, and only up.</summary>
    private void keepOnScreen(Tip type)
    {
        var area = TipPlacement.measure(m_tipNodes[(int)type]);
        var buttonRoom = type is Tip.Item or Tip.Equip ? BUTTON_ROOM : 0;
        TipPlacement.moveOntoScreen(m_anchor, new Area(area.Min, area.Max + new Vector2(buttonRoom, 0)));
    }

    private void onClickTip(Node panel)
    {
        if (checkNeedClose())
            hideAllTips();
    }

    private void onPressShare()
    {
        if ((m_tipType is Tip.Item or Tip.Equip) && m_hero is { } hero)
            EventModule.raise<ShareItemEvent>(e => e.handle = hero.handle);
    }
}
