using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using Engine;

namespace brav.vrk.battle.logic.core;

// A received save comes from another player's client, so nothing in it can be trusted. Any exception while it is read, while
// it starts or in its first frames counts as a failed entry instead of a crash.
public sealed partial class BattleModule
{
    /// <summary>About ten seconds, in which every unit, skill and action of the save has had its turns.</summary>
    private const long PROBATION_FRAMES = 150;

    /// <summary>Returns null if the save is damaged.</summary>
    public static Battle? readSave(Message save)
    {
        try
        {
            return save.read<Battle>();
        }
        catch (Exception failure)
        {
            debuger.error("unreadable battle save: {0}", failure.ToString());
            return null;
        }
    }

    /// <summary>Starts the current battle, which was read from a save.</summary>
    /// <returns>False if the save is damaged; the player is then on the way to another one, or home.</returns>
    public bool startSavedBattle()
    {
        Battle battle = m_battle!;
        try
        {
            debuger.assert(battle.start() == 0, "a control of the battle didn't start");
        }
        catch (Exception failure)
        {
            abandon(battle, failure.ToString());
            return false;
        }
        battle.probationEnd = battle.frame.currentFrame + PROBATION_FRAMES;
        return true;
    }

    /// <summary>
    /// Enters the battle again, because the server then sends its own record instead of another player's save. If that
    /// doesn't help either, the player goes home, which costs the unbound items.
    /// </summary>
    public void replaceDamagedSave(string battleID, bool isSecondTry)
    {
        if (!isSecondTry)
        {
            enterBattle("", battleID, BattleReason.DAMAGED_SAVE);
            return;
        }
        ToastModule.getInstance().show(CommonStringTable.UnKnownBattleError, ToastLocation.Mid, ToastLength.Short);
        createBattle(new CreateHomeBattleCommand(BattleReason.GO_HOME));
    }

    /// <summary>
    /// A screen that shows a received battle can fail on the save too. Leaves the battle at the end of the frame in that case;
    /// returns false if no save is to blame.
    /// </summary>
    public bool blameSave(string failure)
    {
        if (m_battle is not { } battle || !isOnProbation(battle))
            return false;
        World.RunAtFrameEnd(() =>
        {
            if (m_battle == battle)
                abandon(battle, failure);
        });
        return true;
    }

    private static bool isOnProbation(Battle battle) => battle.frame.currentFrame < battle.probationEnd;

    private void performGuarded(Battle battle, int deltaTime)
    {
        bool canBlameSave = isOnProbation(battle);
        try
        {
            perform(battle, deltaTime);
        }
        catch (Exception failure) when (canBlameSave)
        {
            abandon(battle, failure.ToString());
        }
    }

    private void abandon(Battle battle, string failure)
    {
        debuger.error("damaged battle save: {0}", failure);
        battle.isDamaged = true;
        BattleSessionModule.getInstance().getSession().setBattle(null);
        reset();
        BattleTransition.showLoading();
        replaceDamagedSave(battle.id, battle.isSecondTry);
    }
}
