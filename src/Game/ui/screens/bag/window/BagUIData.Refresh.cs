using Engine;

namespace game.ui.uidata.bag;

// Polls the state that changes without an event.
public sealed partial class BagUIData
{
    // Units are pooled, so a different handle means that the unit was released.
    private bool isEventUnitGone => m_altarUnit != null && (m_altarUnit.handle != m_altarHandle || m_altarUnit.isDead());

    /// <summary>Runs until the screen is hidden, and works on every second frame.</summary>
    private IEnumerator<Wait> update()
    {
        while (true)
        {
            yield return Wait.NextFrame;
            if (m_hero is not { } hero)
                continue;
            if (hero.isDead() || isEventUnitGone)
            {
                closeSelf();
                yield break;
            }
            refresh(hero);
            yield return Wait.NextFrame;
        }
    }

    private void refresh(BattleUnit hero)
    {
        m_tutorial.showTutorial(hero);
        currentTab?.update();
        m_tabWeapon.update();
        currentDetail?.update();
        if (!m_shade.Active)
            m_bagItem.update();
        updateNewMarks(hero);
        followDrag();
        if (hero.hasServerUpdateItem)
        {
            hideAllTips();
            updateUIDetail();
            hero.setServerUpdateItem(false);
        }
        m_tutorial.tryShowTutorial(hero);
    }

    private void updateNewMarks(BattleUnit hero)
    {
        m_tabIsNew[(int)Tab.Attribute].Enabled = hero.asHero().attributeIncrease.point != 0;
        m_tabIsNew[(int)Tab.Skill].Enabled = LocalPlayer.character?.newSkillCtrl.hasNew() == true;

        var hasFreeLottery = LocalPlayer.account?.amuletControl.checkFreeLottery() == true;
        if (m_tabIsNew[(int)Tab.Amulet].Enabled == hasFreeLottery)
            return;
        m_tabIsNew[(int)Tab.Amulet].Enabled = hasFreeLottery;
        m_tabAmulet.setIsNew(hasFreeLottery);
    }

    private void followDrag()
    {
        var isDragging = m_selectedSlot?.isDragStart() == true;
        if (isDragging)
            hideAllTips();
        m_bin.setActive(isDragging && m_currDetailType == DetailType.Normal && m_selectedSlot is (BagItemSlot or EquipSlot));
    }
}
