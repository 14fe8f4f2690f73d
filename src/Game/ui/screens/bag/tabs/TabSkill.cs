using brav.vrk.battle.logic.bags.e;
using Engine;
using Engine.Widgets;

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
    private readonly Node m_left;
    private readonly Node m_right;
    private readonly Node m_emptyHint;
    private readonly UIStepGuide m_stepGuide;
    private int m_currPageNum;

    public TabSkill(Node go) : base(go)
    {
        m_pointGrid = go.Need<Grid>("Points");
        m_pointGrid.Node.GetAllBelow(m_points);
        m_left = go.OnClick("Shift/left", () => changePage(m_currPageNum - 1));
        m_right = go.OnClick("Shift/right", () => changePage(m_currPageNum + 1));
        m_emptyHint = go.Need("Empty");
        m_stepGuide = new UIStepGuide(go.Need("Guide"), GuideFlag.BAG_GUIDE_SKILL);
        go.OnClick("Help", m_stepGuide.startGuide);
    }

    private int lastPage => Math.Min((m_equipSkillDetails.Count - 1) / EQUIPSKILL_LST_CNT, MAX_PAGE_CNT - 1);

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
        updateShift();
        LocalPlayer.character?.newSkillCtrl.setupEquipSkills(m_equipSkillDetails);
    }

    /// <summary>Returns the skill in a row of the current page, or null.</summary>
    public EquipedSkill? getEquipSkill(int row) =>
        m_equipSkillDetails.ElementAtOrDefault((m_currPageNum * EQUIPSKILL_LST_CNT) + row);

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
        if (page < 0 || page > lastPage)
            return;
        m_currPageNum = page;
        updateShift();
        EventModule.raise<TabSkillChangePageEvent>();
    }

    private void updateShift()
    {
        m_currPageNum = Math.Min(m_currPageNum, lastPage);
        m_left.Active = m_currPageNum > 0;
        m_right.Active = m_currPageNum < lastPage;
        for (var page = 0; page < m_points.Count; page++)
        {
            m_points[page].Node.Active = page <= lastPage;
            m_points[page].Alpha = page == m_currPageNum ? 1 : OTHER_PAGE_ALPHA;
        }
        m_pointGrid.Reposition();
    }
}
