/*
 * Builds one row per attribute, redraws the rows whose values have changed, and spends points
 * through four buttons. The constructor binds the base rows and clones the others from a template
 * into group tables. The first openImp after a reset records start values, against which the rows
 * pick their colours and arrows; later openings keep them. update redraws and lays the groups out
 * again only if a row was redrawn.
 */
using brav.audio;
using brav.localization;
using brav.vrk.battle.logic.attribute;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The hero's attributes with their changes since the tab was opened, and the buttons that spend attribute points.</summary>
public sealed class TabAttr : UITabBase
{
    /// <summary>
    /// Limits sortType, which indexes m_attributeInfoTables.
    /// </summary>
    private const int GROUP_COUNT = 4;
    private const float GROUP_MARGINS = 17;
    private const float FIRST_REPEAT_SECONDS = 0.5f;
    private const float REPEAT_STEP_SECONDS = 0.1f;
    private const string SCROLL_VIEW = "RoleAttackInfo/Scroll View";
    private const string LIST = SCROLL_VIEW + "/Grid";

    /// <summary>The prefixes of the base attributes' nodes, by <see cref="LEVEL_UP_ATTRIBUTE"/>.</summary>
    private static readonly string[] s_baseNames = ["Str", "Agi", "Int", "Con"];

    private readonly Label m_point_label;
    private readonly List<Node> m_abilityAddButtons = [];
    private readonly List<AttributeRow> m_rows = [];
    private readonly ScrollView m_scrollView;
    private readonly Table m_GridTable;
    private readonly List<Table> m_attributeInfoTables = [];
    private readonly UIStepGuide m_stepGuide;
    private Action? m_guideWeapon;
    private TaskRun? m_pressedCo;
    private bool m_hasStartValues;
    /// <summary>
    /// The region of the last drawing; null forces the next update to redraw every row.
    /// </summary>
    private int? m_region;

    public TabAttr(Node go, Action<BATTLE_ATTRIBUTE_TYPE> showTip) : base(go)
    {
        m_point_label = go.Need<Label>("RoleBaseInfo/Sprite/point");
        m_scrollView = go.Need<ScrollView>(SCROLL_VIEW);
        m_GridTable = go.Need<Table>(LIST);
        m_GridTable.Node.GetAllBelow(m_attributeInfoTables);
        // The outer table must not stay in the list, where it could shift the groups that sortType
        // picks by index.
        m_attributeInfoTables.Remove(m_GridTable);
        m_stepGuide = new UIStepGuide(go.Need("Guide"), GuideFlag.BAG_GUIDE_ATTR);
        go.OnClick("Help", m_stepGuide.startGuide);
        for (var i = 0; i < s_baseNames.Length; i++)
            bindBaseRow((LEVEL_UP_ATTRIBUTE)i, showTip);
        createRows(go.Need(LIST + "/attackInfo/table/attackInfo"));
    }

    /// <summary>Sets what happens when the player has seen the tab's guide for the first time.</summary>
    public void setGuideFinishListener(Action onFinish) => m_guideWeapon = onFinish;

    public override void update()
    {
        if (m_unit == null)
            return;
        var points = m_unit.asHero().attributeIncrease.point;
        m_point_label.setNumber(points);
        foreach (var button in m_abilityAddButtons)
            button.Active = points > 0;

        // Row texts are localized, so a change of region must redraw them even if the numbers are
        // the same.
        var isForced = m_region != LocalizationConfigure.regionCode;
        m_region = LocalizationConfigure.regionCode;
        var hasChanged = false;
        // The |= calls redraw on each row; a short-circuiting || would skip the rows after the
        // first change.
        foreach (var row in m_rows)
            hasChanged |= row.redraw(m_unit.attribute, isForced);
        if (hasChanged)
            reposition();
    }

    protected override void openImp()
    {
        if (!m_hasStartValues)
        {
            foreach (var row in m_rows)
                row.recordStart(m_unit!.attribute);
            m_hasStartValues = true;
            // A row's colour depends on its start as well as its value. One that rose from 100 to
            // 120 is green; with 120 as the new start it must turn white, though redraw would see
            // no new value.
            m_region = null;
        }
        update();
        m_scrollView.ResetPosition();
        if (m_unit!.isInLobby())
            m_stepGuide.tryFirstGuide(m_guideWeapon);
    }

    protected override void resetImp() => m_hasStartValues = false;

    private void bindBaseRow(LEVEL_UP_ATTRIBUTE attribute, Action<BATTLE_ATTRIBUTE_TYPE> showTip)
    {
        var name = s_baseNames[(int)attribute];
        // The casts need both enums and s_baseNames to agree on the numbers 0 to 3.
        var type = (BATTLE_ATTRIBUTE_TYPE)attribute;
        var row = m_go.Need($"RoleBaseInfo/Grid/{name}info");
        m_rows.Add(new BaseAttributeRow(type, row.Need<Label>($"{name}_Value")));
        row.OnClick("Label", () => showTip(type));

        var button = row.OnClick($"{name}_AddButtom", () => onClickAddAbility(attribute));
        var listener = Listener.Of(button);
        listener.Pressed = (_, isDown) =>
        {
            // The four buttons share m_pressedCo, so an earlier run is stopped before another
            // replaces it. A short press adds just the click's point, as the first repeat comes
            // after half a second.
            m_pressedCo?.Stop();
            m_pressedCo = isDown ? listener.Run(addAbility(attribute)) : null;
        };
        m_abilityAddButtons.Add(button);
    }

    /// <summary>Adds a row for each listed attribute that has a name. A maximum damage has its minimum's name, and shares its row.</summary>
    private void createRows(Node template)
    {
        // Only the clones are shown; draw activates each one that has a value.
        template.Active = false;
        var lastName = "";
        // Starts at 4, after the base attributes, which have their own rows.
        for (var type = (BATTLE_ATTRIBUTE_TYPE)s_baseNames.Length; type < BATTLE_ATTRIBUTE_TYPE.END; type++)
        {
            // The name is compared with the last added row only, so a maximum has to follow its
            // minimum directly.
            if (AttributeSortInfoReader.getInstance().getAttributInfo(type) is not { sortType: < GROUP_COUNT } info
                || info.CHN_name.getText() is not { Length: > 0 } name || name == lastName)
                continue;
            lastName = name;
            var label = template.Clone(m_attributeInfoTables[info.sortType].Node).Need<Label>();
            m_rows.Add(DamageRow.isMinimum(type) ? new DamageRow(info, label) : new ValueRow(info, label));
        }
    }

    private void reposition()
    {
        foreach (var table in m_attributeInfoTables)
        {
            // Must precede the reads of Placed and Size. A group with no placed rows is hidden;
            // one 83 high gets a background of 100.
            table.Reposition();
            var group = table.Node.Parent!;
            group.Active = table.Placed.Count > 0;
            group.Need<Sprite>("bg").Height = table.Size.Y + GROUP_MARGINS;
        }
        // Comes after the loop, because hidden groups and new heights move the groups below.
        m_GridTable.Reposition();
        m_scrollView.ForgetBounds();
        m_scrollView.Restrict(instantly: true);
    }

    private void onClickAddAbility(LEVEL_UP_ATTRIBUTE attribute)
    {
        UISfxModule.getInstance().playByName("addPoint");
        m_unit?.asHero().attributeIncrease.tryAddPoint(attribute);
    }

    /// <summary>Adds points faster and faster while the button is held.</summary>
    private IEnumerator<Wait> addAbility(LEVEL_UP_ATTRIBUTE attribute)
    {
        // The pauses are 0.5, 0.4, 0.3, 0.2 and then 0.1 seconds, so holding for about 1.5 seconds
        // adds five points. The loop has no end of its own; releasing the button stops it.
        for (var pause = FIRST_REPEAT_SECONDS; ; pause = Math.Max(pause - REPEAT_STEP_SECONDS, REPEAT_STEP_SECONDS))
        {
            yield return Wait.Seconds(pause);
            onClickAddAbility(attribute);
        }
    }
}
