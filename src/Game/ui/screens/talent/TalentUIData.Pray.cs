using System.Numerics;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.equip.e;
using brav.vrk.talent.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.talent;

// Hosts the pray panel.
public sealed partial class TalentUIData
{
    private PrayComponent m_pray;
    private TweenPosition m_moveEffect;

    private void initPray()
    {
        m_moveEffect = Node.Need<TweenPosition>("LeftUIGroup/MoveEffect");
        m_moveEffect.Finished += static flight => flight.Node.Active = false;
        m_pray = new PrayComponent(Node.Need("Pray"))
        {
            showButton = activeButtonOnPray,
            moveToTreeEffect = moveToTreeEffect,
            updateTalentCount = refresh,
            dragEnd = () => m_lessons.setTutorialDirty(),
        };
        takeEvent<FinishPrayEvent>(onFinishPray);
        takeEvent<LockEquipEvent>(onLockEquip);
        registerEvent<ServerUpdateItemEvent>(onServerUpdateItem);
    }

    private void openPray(PrayType type)
    {
        TalentTabData? tree = m_viewed ?? equipped;
        if (type == PrayType.Special && tree == null)
            Toast.middle(TalentStringTable.NeedSelectTalent);
        else if (!m_pray.isActive())
            showPray(tree, type);
    }

    private void showPray(TalentTabData? tree, PrayType type)
    {
        m_lessons.setTutorialDirty();
        BagUIUtils.hideTip();
        hideHelpBoxes();
        activeButtonOnPray(false);
        m_pray.show(tree, type);
    }

    private void activeButtonOnPray(bool active)
    {
        setBottomActive(active);
        m_treeScale.Node.Active = m_modelScale.Node.Active = m_rightGroup.Node.Active = active;
        if (active)
            m_modelView.showRolePreview();
    }

    private void onFinishPray(FinishPrayEvent e)
    {
        if (e.code == 0)
        {
            Run(m_pray.startFinishPrayDuty(e.type));
            return;
        }
        Toast.low(PrayStringTable.PrayFail);
        m_lessons.setTutorialDirty();
    }

    private void onLockEquip(LockEquipEvent e) => m_pray.finishLock(e.uuid, e.isLock);

    private bool onServerUpdateItem(ServerUpdateItemEvent _)
    {
        m_pray.reloadItems();
        return false;
    }

    /// <summary>Flies a spark to the tab of the tree that an item belongs to. Returns how many seconds that takes.</summary>
    private float moveToTreeEffect(uint itemID, Vector3 from)
    {
        if (m_data.Find(tab => tab.unlockItems.Contains(itemID)) is not { } tree)
            return 0;
        m_moveEffect.InWorld = true;
        m_moveEffect.From = from;
        m_moveEffect.To = m_tabs.getPosition(tree);
        m_moveEffect.Node.Active = true;
        m_moveEffect.replay();
        UIParticle.playParticle(m_moveEffect.Node, UIParticle.Type.ACTIVE);
        return m_moveEffect.Duration;
    }
}
