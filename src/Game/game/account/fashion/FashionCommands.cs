using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.logic.fashion.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.item;
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads the fashions that the account owns.</summary>
public sealed class GetOwnedFashionCommand : SessionCommand
{
    private uint m_count;

    public override void start()
    {
        account?.fashionControl.reset();
        session.doGetOwnedFashionReq();
        onAnswer<P_SC_GetFashionData_Ack>(ack =>
        {
            m_count = ack.count;
            finishWhenComplete();
        });
        onAnswer<P_SC_FashionData_Ntf>(notice =>
        {
            foreach (FashionData fashion in notice.data)
                account?.fashionControl.updateFashion(fashion);
            finishWhenComplete();
        });
    }

    // Counts distinct fashions, so one that is sent twice counts once.
    private void finishWhenComplete()
    {
        if (account == null || account.fashionControl.fashions.Count >= m_count)
            finish(true);
    }
}

/// <summary>Loads the fashions that the character wears.</summary>
public sealed class GetCurEquipFashionDataCommand : SingleAnswerCommand<P_SC_GetCurrentFashion_Ack>
{
    protected override void send() => session.doGetCurEquipFashion();

    protected override void handle(P_SC_GetCurrentFashion_Ack ack) =>
        character?.charData.fashionData = EquipFashionData.createSet(ack.equipFashionList);
}

/// <summary>
/// The fashion itself arrives in a notice, whose handler raises <see cref="GetFashionEvent"/>. Raising that here too would
/// make quests count the purchase twice.
/// </summary>
/// <param name="costType">0 pays with diamonds, 1 with fashion coins.</param>
public sealed class BuyFashionCommand(uint fashionID, byte costType) : SessionCommand
{
    public override void start()
    {
        session.sendBuyFashionReq((int)fashionID, costType);
        onAnswer<P_SC_BuyFashion_Ack>(onBought);
    }

    private void onBought(P_SC_BuyFashion_Ack ack)
    {
        if (ack.code != 0)
            toast("buyFashionAck failed");
        EventModule.raise<BuyFashionEvent>(e => (e.fashionID, e.code) = (fashionID, ack.code));
        finish(true);
    }
}

/// <summary>Saves the worn set. Slots that aren't given are saved as empty.</summary>
public sealed class SaveEquipFashionDataCommand(List<EquipFashionData> fashions) : SessionCommand
{
    private readonly List<EquipFashionData> m_equipFashionDatas = EquipFashionData.createSet(fashions);

    public override void start()
    {
        session.sendSaveEquipFashionData(m_equipFashionDatas);
        onAnswer<P_SC_EquipFashion_Ack>(onSaved);
    }

    private void onSaved(P_SC_EquipFashion_Ack ack)
    {
        if (ack.code != 0)
        {
            EventModule.raise<SaveEquipFashionEvent>(e => e.code = ack.code);
            refuse("onEquipFashionAck failed");
            return;
        }

        // In the other frame modes the server sends this action itself.
        BattleUnit? hero = Cmd_Item.getLocalHero();
        if (hero?.getBattle().frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE)
            sendChangeFashion();
        finish(true);
    }

    private void sendChangeFashion()
    {
        ProtoC.Action action = ClassObjectPool<ProtoC.Action>.getInstance().get();
        action.type = (byte)ActionType.AT_CHANGE_FASHION;
        action.body.changeFashion = new() { equipFashionDatas = m_equipFashionDatas };
        FrameCommandUtils.sendAction(action);
    }
}

/// <summary>Turns a fashion item from the bags into an owned fashion.</summary>
public sealed class UseFashionItemCommand(ChosenItem item) : ItemCommand(item)
{
    protected override bool expectsRefusal(int code) => true;

    protected override void excute() => session.sendUseFashionReq(item.bagIndex, item.pos);

    protected override void registerCommand() => onAnswer<P_SC_UseFashionItem_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<UseFashionEvent>(e => e.code = ack.code);
    });

    protected override void onSuccessImp() =>
        FashionInfoControl.getInstance().setupOwnedFashion(account?.fashionControl.fashions);
}
