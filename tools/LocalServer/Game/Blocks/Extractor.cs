using brav;
using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;

namespace LocalServer.Game;

/// <summary>A character's extractor. It starts full, and its stock is computed from the clock on demand.</summary>
public sealed class Extractor
{
    private readonly Player _player;

    public Extractor(Player player)
    {
        (_player, Data) = (player, player.Section<ExtractorData>());
        if (Data.level == 0)
        {
            Data.level = 1;
            (Data.currentCapacity, Data.lastUpdateTime) = (Info.maxCapacity, Now);
        }

        // Later times were stored while the machine's date was wrong, and would stop the extractor until then.
        Data.lastUpdateTime = Math.Min(Data.lastUpdateTime, Now);
        Data.upgradeTime = Math.Min(Data.upgradeTime, Now + UpgradeDuration);
    }

    public ExtractorData Data { get; }

    public ExtractorInfo Info => Data.getInfo()!;

    public int Gas => Data.getCapacity(Now);

    private uint Now => (uint)_player.Now;

    private uint UpgradeDuration => Info.costTime * time.SECS_PER_MINUTE;

    /// <summary>Changes the stock, also beyond its maximum. Refuses the request if it would fall below 0.</summary>
    public void AddGas(int amount)
    {
        Accrue(Now);
        Data.currentCapacity += amount;
        Refusal.If(Data.currentCapacity < 0);
        _player.Send(new P_SC_UpdateExtractorData_Ntf { data = Data });
    }

    public void StartUpgrade()
    {
        Refusal.If(Data.upgradeTime != 0 || Data.level >= ExtractorInfoReader.getInstance().getMaxLevel() || _player.Detail.level < Info.unlockLevel);
        _player.Wallet.Pay(Info.costs[0]);
        Data.upgradeTime = Now + UpgradeDuration;
    }

    /// <summary>Ends the running upgrade now, for diamonds unless its time is up.</summary>
    public void Accelerate()
    {
        Refusal.If(Data.upgradeTime == 0);
        if (Data.upgradeTime > Now)
        {
            _player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_MCASH, ExtractorAccelerateLevelUpCommand.getPrice(Data.upgradeTime - Now));
            Data.upgradeTime = Now;
        }
        FinishDueUpgrade();
    }

    /// <summary>Raises the level if the upgrade's time is up.</summary>
    public void FinishDueUpgrade()
    {
        if (Data.upgradeTime == 0 || Data.upgradeTime > Now)
            return;
        Accrue(Math.Max(Data.upgradeTime, Data.lastUpdateTime));
        Data.level++;
        Data.upgradeTime = 0;
        _player.Act(ActionType.AT_SERVER_UPDATE_BATTLE_EXTRACTOR, new ProtoC.Action.BODY.ServerUpdateBattleExtractor { level = Data.level });
    }

    /// <summary>Adds the gas produced up to a time, keeping the progress towards the next unit.</summary>
    private void Accrue(uint until)
    {
        var gas = Data.getCapacity(until);
        Data.lastUpdateTime = gas >= Info.maxCapacity ? until : Data.lastUpdateTime + ((uint)(gas - Data.currentCapacity) * Data.getInterval());
        Data.currentCapacity = gas;
    }
}
