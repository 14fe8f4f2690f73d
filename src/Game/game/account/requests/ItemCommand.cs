using System.Diagnostics;
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.item.command;

/// <summary>
/// A request that changes items or money. It runs only in the camp, and only while the account and the hero have the same
/// item version. A refusal doesn't cancel the commands queued behind it.
/// </summary>
/// <param name="chosen">
/// The items that the request names. They are located when it is sent; if one of them is gone, nothing is sent.
/// </param>
public abstract class ItemCommand(params ChosenItem[] chosen) : SessionCommand
{
    /// <summary>How long the hero may take to catch up with the request before this one.</summary>
    private const int PATIENCE = 1_000;

    protected BattleUnit m_hero;

    /// <summary>False for the steps of a batch, which run before the hero has caught up with the previous one.</summary>
    protected bool m_checkItemVersion = true;

    private readonly long m_pressTime = Stopwatch.GetTimestamp();
    private COMMAND_STATE m_state;
    private Countdown m_patience = new(PATIENCE);

    /// <summary>The message that was sent last.</summary>
    private byte[]? m_request;

    private bool m_isRepeated;

    /// <summary>What the player had when the request was sent.</summary>
    private int[]? m_before;

    private enum COMMAND_STATE
    {
        CS_CATCHING_UP,
        CS_WAIT,
        CS_REQUESTING,
    }

    /// <summary>True, because the notices don't tell which request has gained an item.</summary>
    public sealed override bool changesAssets => true;

    public override bool needRoutine => true;

    /// <summary>False, because <see cref="routine"/> sends the request again.</summary>
    public override bool isLostWithConnection => false;

    /// <summary>Set when the command starts.</summary>
    protected ItemControl items { get; private set; }

    /// <summary>Whether the request may be repeated on a server that wouldn't recognise it, if nothing has changed since.</summary>
    protected virtual bool canRepeat => true;

    /// <summary>Every request that the server carries out changes some of it.</summary>
    private int[] possessions
    {
        get
        {
            var (user, purse, amulets) = (account!.userData, character!.getCharDetailData(), account.amuletControl);
            return
            [
                items.version, purse.gcash, purse.rcash, user.mcash, user.tcash, user.fcash, user.vcash, account.guildControl.guildCash,
                amulets.amuletExp, amulets.amuletFragment,
            ];
        }
    }

    public override void start() => routine();

    /// <summary>Sends the request, and sends it again after a reconnect.</summary>
    public override void routine()
    {
        if (m_state == COMMAND_STATE.CS_CATCHING_UP)
        {
            // After a reconnect, the hero has to arrive in the camp again.
            if (character != null && (account?.isLogin != true || Cmd_Item.getLocalHero() == null))
                return;
            if (!findHero())
            {
                finish(true);
                return;
            }
            if (isHeroBehind)
            {
                if (m_patience.tick())
                    giveUp();
                return;
            }

            // Only now: a request that is repeated after a reconnect has to be the same, so that the server recognises it.
            if (!Array.TrueForAll(chosen, static item => item.locate()))
            {
                finish(true);
                return;
            }
            items.rememberCounts(m_hero);
            m_state = COMMAND_STATE.CS_WAIT;
        }

        if (session.getLinkState() != SessionC.LINK_STATE.LS_CONNECTED || account?.isLogin != true)
        {
            m_state = COMMAND_STATE.CS_WAIT;
            return;
        }
        if (m_state == COMMAND_STATE.CS_REQUESTING)
            return;

        // Only the local server recognises a repeated request, and doesn't charge for it again.
        m_before ??= possessions;
        if (m_request != null && !session.hasExtensions && (!canRepeat || !possessions.SequenceEqual(m_before)))
        {
            onAnswerLost();
            finish(true);
            return;
        }

        m_state = COMMAND_STATE.CS_REQUESTING;
        registerCommand(); // now, because answers go to the commands in the order of their requests
        items.isServerAddItem = needCollect();
        items.beginRequest();
        session.filter = checkRepetition;
        excute();
        session.filter = null;
        if (m_isRepeated)
            giveUp();
    }

    /// <summary>A request that still waits for the hero says nothing about the connection.</summary>
    public override bool handleTimeout()
    {
        if (m_state != COMMAND_STATE.CS_CATCHING_UP)
            return false;
        finish(true);
        return true;
    }

    public override void onFinish()
    {
        if (m_request != null)
            items.rememberAnswer(m_request);
        stopCollecting();
        if (items != null)
            Cmd_Item.announceAmulets(items.serverupdateItemList);
        base.onFinish();
    }

    public override void interrupted()
    {
        stopCollecting();
        base.interrupted();
    }

    /// <summary>Whether each bag item that the request gains is announced, so that quests count it.</summary>
    protected virtual bool needCollect() => false;

    /// <summary>Sends the request.</summary>
    protected virtual void excute() { }

    /// <summary>Registers the handlers of the answers.</summary>
    protected virtual void registerCommand() { }

    protected virtual void onSuccessImp() { }

    /// <summary>The connection broke before the answer, and the request isn't repeated.</summary>
    protected virtual void onAnswerLost() { }

    protected virtual void onFailedImp(int code) { }

    /// <summary>Ends the command with the server's answer. The next command has started when this returns.</summary>
    protected void onResult(int code, int itemVersion)
    {
        if (code == 0)
            onSuccess(itemVersion);
        else
            onFailed(code);
    }

    protected void onSuccess(int itemVersion)
    {
        items.version = itemVersion;
        onSuccessImp();
        localFinish();
    }

    protected void onFailed(int code)
    {
        onFailedImp(code);
        localFinish();
    }

    protected void localFinish()
    {
        items.disGetItemEvent();
        finish(true);
    }

    /// <summary>Sends a request that needs a battle; without one, fails and so empties the queue.</summary>
    protected void sendInBattle(Action send)
    {
        if (BattleModule.getInstance().getBattle() == null)
            finish(false);
        else
            send();
    }

    /// <summary>Marks the bag items that this request has changed as new.</summary>
    /// <returns>How many of them weren't marked before.</returns>
    protected int markNewItems()
    {
        var count = 0;
        foreach ((byte bagType, Item item) in items.serverupdateItemList)
        {
            if (bagType != (byte)BAG_TYPE.BT_BAG || character?.newItemCtrl.hasItem(item) != false)
                continue;
            character.newItemCtrl.push(item);
            count++;
        }
        return count;
    }

    private bool isHeroBehind => m_checkItemVersion && items.version != m_hero.itemVersion;

    /// <summary>
    /// From far away, an impatient second press comes before the answer to the first, and mustn't pay again. It makes the same
    /// request, unlike a press on something else.
    /// </summary>
    /// <returns>Whether the request may be sent.</returns>
    private bool checkRepetition(Message message)
    {
        var request = message.copyData();
        m_isRepeated = m_checkItemVersion && items.wasAnsweredAfter(m_pressTime, request);
        if (!m_isRepeated)
            m_request = request;
        return !m_isRepeated;
    }

    private void giveUp()
    {
        toast(CommonStringTable.RequestTooSoon);
        finish(true);
    }

    private bool findHero()
    {
        if (character == null || Cmd_Item.getLocalHero() is not { } hero)
            return false;
        (items, m_hero) = (character.item, hero);
        if (!m_checkItemVersion || hero.getBattle().floor.isLobby())
            return true;

        // Not an assertion: a command can still be waiting in the queue when the player leaves the camp.
        debuger.warning("必须在lobby才能使用 {0}", ToString());
        return false;
    }

    private void stopCollecting()
    {
        session.filter = null; // the next command starts before this one returns
        if (items != null)
            items.isServerAddItem = items.isServerUpdateItem = false;
    }
}
