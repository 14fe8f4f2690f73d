using brav.vrk.battle.logic.net.command;
using brav.vrk.mokuai.e;

namespace brav.vrk.mokuai;

/// <summary>Places or moves a block. The hero's board follows in a later frame, through the server's action.</summary>
public sealed class SetMopanCommand(int x, int y, string uuid) : SingleAnswerCommand<P_SC_SetMopan_Ack>
{
    public const int CELL_LOCKED = 2;
    public const int CELL_TAKEN = 4;

    protected override void send() => session.sendSetMopan((byte)x, (byte)y, uuid);

    protected override void handle(P_SC_SetMopan_Ack ack)
    {
        if (ack.code is CELL_LOCKED or CELL_TAKEN)
            toast(CommonStringTable.CannotPutInThisPos);
        EventModule.raise<MopanEquipMokuaiEvent>(e => e.code = ack.code);
    }
}

public sealed class UnsetMopanCommand(int x, int y, string uuid) : SingleAnswerCommand<P_SC_UnsetMopan_Ack>
{
    protected override void send() => session.unsetMopan((byte)x, (byte)y, uuid);
}

public sealed class UnlockMopanCellCommand(int x, int y) : SingleAnswerCommand<P_SC_UnlockMopanCell_Ack>
{
    public const int NOT_ENOUGH_CASH = 3;

    protected override void send() => session.sendUnlockMopanCell((byte)x, (byte)y);

    protected override void handle(P_SC_UnlockMopanCell_Ack ack)
    {
        if (ack.code == 0)
            character?.mokuaiControl.setMopanLock(ack.mopanLock, ack.unlockCount);
        else if (ack.code == NOT_ENOUGH_CASH)
            toast(CommonStringTable.NotEnoughCash);
        else
            toast(CommonStringTable.CannotUnLockThisPos.format(x, y));
        EventModule.raise<MopanUnlockCellEvent>();
    }
}

public sealed class LoadMopanPresetPlanCommand : CountedLoadCommand
{
    public override void start()
    {
        MopanPresetPlanControl? plans = character?.mopanPresetPlanControl;
        plans?.reset();
        session.sendLoadMopanPresetPlan();
        onAnswer<P_SC_LoadMopanPresetPlan_Ack>(ack =>
        {
            plans?.selectPlan(ack.currentIndex);
            expect(ack.count);
        });
        onAnswer<P_SC_LoadMopanPresetPlan_Ntf>(page =>
        {
            page.presetPlanList.ForEach(plan => plans?.setupPlan(plan));
            received(page.presetPlanList.Count);
        });
    }
}

/// <summary>Saves the board as a plan. The server sends back what it has saved.</summary>
public sealed class SaveMopanPresetPlanCommand(byte index) : CountedLoadCommand
{
    private readonly MopanPresetPlan m_plan = new() { index = index };
    private int m_code;

    protected override bool expectsRefusal(int code) => false;

    public override void start()
    {
        session.sendSaveMopanPresetPlan(index);
        onAnswer<P_SC_SetMopanPresetPlan_Ack>(ack =>
        {
            m_code = ack.code;
            expect(ack.count);
        });
        onAnswer<P_SC_SetMopanPresetPlan_Ntf>(page =>
        {
            m_plan.datas.AddRange(page.datas);
            received(page.datas.Count);
        });
    }

    protected override void onLoaded()
    {
        if (m_plan.datas.Count > 0)
            character?.mopanPresetPlanControl.setupPlan(m_plan);
        EventModule.raise<SaveMopanPresetPlanEvent>(e => e.code = m_code);
    }
}

public sealed class ApplyMopanPresetPlanCommand(byte index) : SingleAnswerCommand<P_SC_UseMopanPresetPlan_Ack>
{
    protected override void send() => session.sendApplyMopanPresetPlan(index);

    protected override void handle(P_SC_UseMopanPresetPlan_Ack ack)
    {
        if (ack.code == 0)
            character?.mopanPresetPlanControl.selectPlan(index);
        EventModule.raise<ApplyMopanPresetPlanEvent>(e => e.code = ack.code);
    }
}
