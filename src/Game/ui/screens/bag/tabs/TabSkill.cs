using brav.vrk.battle.logic.bags.e;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>Pages through the skills that the worn equipment grants. The skill bar fills the rows.</summary>
public sealed class TabSkill : UITabBase
{
    public const int EQUIPSKILL_LST_CNT = 6;
    private const int MAX_PAGE_CNT = 3;
    private const float OTHER_PAGE_ALPHA = 0.5f;

    private readonly List<EquipedSkill> m_equipSkillDetails = [];
    private readonly List<Sprite> m_points = [];
    private readonly Grid m_pointGrid;
    private readonly PageArrows m_arrows;
    private readonly Node m_emptyHint;
    private readonly UIStepGuide m_stepGuide;

    public TabSkill(Node go) : base(go)
    {
        m_pointGrid = go.Need<Grid>("Points");
        m_pointGrid.Node.GetAllBelow(m_points);
        m_arrows = new(go, "Shift/left", "Shift/right", changePage);
        m_emptyHint = go.Need("Empty");
        m_stepGuide = new UIStepGuide(go.Need("Guide"), GuideFlag.BAG_GUIDE_SKILL);
        go.OnClick("Help", m_stepGuide.startGuide);
    }

    /// <param name="equipSkills">By skill id, the items that grant the skill.</param>
    public void setData(OrderedDictionary<uint, List<EquipedSkill>> equipSkills)
    {
        clearEquipSkillDetails();
        foreach (var (_, offers) in equipSkills)
        {
            // A copy, because the equipment reuses its own records.
            var entry = ClassObjectPool<EquipedSkill>.getInstance().get();
            entry.setData(offers[0].id, offers[0].level, offers[0].equipSlotIndex);
            m_equipSkillDetails.Add(entry);
        }
        m_emptyHint.Active = m_equipSkillDetails.Count == 0;
        updateShift(m_arrows.page);
        LocalPlayer.character?.newSkillCtrl.setupEquipSkills(m_equipSkillDetails);
    }

    /// <summary>Returns the skill in a row of the current page, or null.</summary>
    public EquipedSkill? getEquipSkill(int row) =>
        m_equipSkillDetails.ElementAtOrDefault((m_arrows.page * EQUIPSKILL_LST_CNT) + row);

    /// <summary>Returns null if no worn piece grants the skill.</summary>
    public EquipedSkill? findSkill(ushort id) => m_equipSkillDetails.Find(skill => skill.id == id);

    /// <summary>Returns the row of the current page with a skill of the piece worn in a slot, or null.</summary>
    public int? findRow(EQUIP_SLOT_TYPE slot)
    {
        for (var row = 0; row < EQUIPSKILL_LST_CNT; row++)
            if (getEquipSkill(row)?.equipSlotIndex == (byte)slot)
                return row;
        return null;
    }

    /// <summary>Marks exactly the current skills as seen.</summary>
    public void resetSkillDetails(BattleUnit unit)
    {
        if (!unit.shouldSaveDB() || LocalPlayer.character?.newSkillCtrl is not { } seenSkills)
            return;
        seenSkills.clear();
        foreach (var skill in m_equipSkillDetails)
            seenSkills.push(skill.id, skill.level);
    }

    protected override void openImp()
    {
        if (m_unit!.isInLobby())
            m_stepGuide.tryFirstGuide();
    }

    private void clearEquipSkillDetails()
    {
        foreach (var entry in m_equipSkillDetails)
            ClassObjectPool<EquipedSkill>.getInstance().release(entry);
        m_equipSkillDetails.Clear();
    }

    private void changePage(int page)
    {
        updateShift(page);
        EventModule.raise<TabSkillChangePageEvent>();
    }

    private void updateShift(int wantedPage)
    {
        m_arrows.show(wantedPage, Math.Min(m_equipSkillDetails.Count.dividedRoundingUp(EQUIPSKILL_LST_CNT), MAX_PAGE_CNT));
        for (var page = 0; page < m_points.Count; page++)
        {
            m_points[page].Node.Active = page < m_arrows.pageCount;
            m_points[page].Alpha = page == m_arrows.page ? 1 : OTHER_PAGE_ALPHA;
        }
        m_pointGrid.Reposition();
    }
}
