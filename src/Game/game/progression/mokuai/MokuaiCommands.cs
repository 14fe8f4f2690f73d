using brav.vrk.battle.logic.net.command;
using brav.vrk.mokuai.e;

namespace brav.vrk.mokuai;

public sealed class LoadMokuaiCommand : CountedLoadCommand
{
    public override void start()
    {
        MokuaiControl? blocks = character?.mokuaiControl;
        blocks?.reset();
        session.doLoadMokuai();
        onAnswer<P_SC_LoadMokuai_Ack>(ack =>
        {
            blocks?.setMokuaiExp(ack.mokuaiExp);
            blocks?.setMopanLock(ack.mopanLock, ack.unlockCount);
            expect(ack.mokuaiCount);
        });
        onAnswer<P_SC_MokuaiData_Ntf>(page =>
        {
            blocks?.initMokuai(page.items);
            received(page.items.Count);
        });
    }

    protected override void onLoaded() => character?.mokuaiControl.showLostExchange();
}

/// <param name="type">1 if the block lies on the board, else 0.</param>
public sealed class MokuaiLevelUpCommand(string uuid, byte type) : SingleAnswerCommand<P_SC_MokuaiLevelUp_Ack>
{
    protected override void send() => session.reqMokuaiLevelup(uuid, type);

    protected override void handle(P_SC_MokuaiLevelUp_Ack ack) =>
        EventModule.raise<MokuaiLevelupEvent>(e => (e.uuid, e.type, e.code) = (uuid, type, ack.code));
}

/// <summary>Resets a block to level 1, for gold, and gets its experience back.</summary>
/// <param name="type">1 if the block lies on the board, else 0.</param>
public sealed class MokuaiChongzhuCommand(string uuid, byte type) : SingleAnswerCommand<P_SC_MokuaiLevelReset_Ack>
{
    protected override void send() => session.reqChongzhuMokuai(uuid, type);

    protected override void handle(P_SC_MokuaiLevelReset_Ack ack) =>
        EventModule.raise<MokuaiChongzhuEvent>(e => (e.uuid, e.type, e.code) = (uuid, type, ack.code));
}

/// <summary>Activates a group of attributes by using up other blocks.</summary>
public sealed class MokuaiUnlockCommand(string uuid, uint generateID, IEnumerable<string> costIDs) : SingleAnswerCommand<P_SC_UnlockMokuai_Ack>
{
    // A copy, because the selection may change while the command waits in the queue.
    private readonly List<string> m_costIDList = [.. costIDs];

    protected override void send() => session.sendUnlockMokuai(uuid, generateID, m_costIDList);

    protected override void handle(P_SC_UnlockMokuai_Ack ack) => EventModule.raise<UnlockMokuaiEvent>(e => (e.uuid, e.code) = (uuid, ack.code));
}

/// <summary>Protects a block from being decomposed or reset, or lifts that protection.</summary>
public sealed class LockMokuaiCommand(string uuid, bool needLock) : SingleAnswerCommand<P_SC_LockMokuai_Ack>
{
    protected override void send() => session.doLockMokuai(uuid, needLock);
}

/// <summary>One batch of a <see cref="StartDecomposeMokuaiCommand"/>.</summary>
public sealed class DecomposeMokuaiCommand(List<string> uuids) : SingleAnswerCommand<P_SC_DecomposeMokuai_Ack>
{
    public bool isAccepted { get; private set; }

    protected override void send() => session.decomposeMokuai(uuids);

    protected override void handle(P_SC_DecomposeMokuai_Ack ack) => isAccepted = ack.code == 0;
}

/// <summary>Decomposes blocks into experience, in batches.</summary>
public sealed class StartDecomposeMokuaiCommand(IEnumerable<string> uuids) : Transaction
{
    /// <summary>The longest list that a message can hold.</summary>
    public const int MAX_MAIL_CNT = 255;

    private readonly List<DecomposeMokuaiCommand> m_batches =
        [.. uuids.Chunk(MAX_MAIL_CNT).Select(static batch => new DecomposeMokuaiCommand([.. batch]))];

    public bool isAccepted => m_batches.TrueForAll(static batch => batch.isAccepted);

    public override void prepare() => m_batches.ForEach(addCommand);
}

/// <summary>Refreshes the screen once the requests queued before it have been answered.</summary>
/// <param name="msg">A toast to show.</param>
/// <param name="hasSucceeded">If it returns false by then, the toast is left out.</param>
public sealed class UpdateMokuaiCommand(string? msg = null, Func<bool>? hasSucceeded = null) : Command
{
    public override void start()
    {
        EventModule.raise<UpdateMokuaiEvent>(e => e.msg = hasSucceeded?.Invoke() == false ? null : msg);
        finish(true);
    }
}
