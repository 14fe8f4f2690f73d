/*
 * Applies the server's notices of amulet experience and fragments to the current account. Each
 * handler passes its balance by reference to tryUpdate, which stores the new value and raises
 * RefreshAmuletUIEvent. Without an account or a character the result is false and the balance
 * stays as it was.
 */
using brav.vrk.amulet.e;
using game.ui.uidata.bag;

namespace brav.vrk.amulet;

/// <summary>Notices of amulet experience and fragments.</summary>
public static class Cmd_Amulet
{
    private static AmuletControl? amulets => GameDataCenter.getInstance().currentAccount?.amuletControl;

    public static bool onUpdateAmuletFragmentNtf(Session session, Message message) =>
        amulets is { } owned
        && tryUpdate(ref owned.amuletFragment, message.read<P_SC_AmuletFragmentChange_Ntf>().fragment, UIRewardType.AMULETFRAGMENT);

    public static bool onUpdateAmuletExpNtf(Session session, Message message) =>
        amulets is { } owned && tryUpdate(ref owned.amuletExp, message.read<P_SC_AmuletExpChange_Ntf>().exp, UIRewardType.AMULETEXP);

    /// <summary>Stores a balance. A gain counts among the rewards of the request in flight.</summary>
    private static bool tryUpdate(ref int balance, int value, UIRewardType kind)
    {
        if (GameDataCenter.getInstance().currentCharacter?.item is not { } items)
            return false;
        // The notice carries the new total, so the gain must be worked out before the balance is
        // overwritten: 120 to 150 adds 30. A lower total adds no reward, which also keeps the cast
        // to uint from wrapping.
        if (value > balance && items.isServerUpdateItem)
            items.serverRewardData.add(kind, (uint)(value - balance));
        balance = value;
        EventModule.raise<RefreshAmuletUIEvent>();
        return true;
    }
}
