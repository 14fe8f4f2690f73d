using brav.vrk.battle.logic.net.command;
using brav.vrk.item;
using brav.vrk.mokuai.e;
using brav.vrk.mokuai.etc;

namespace brav.vrk.mokuai;

/// <summary>Loads the extractor. The client also asks for it when an upgrade should have ended.</summary>
public sealed class GetExtractorDataCommand : SingleAnswerCommand<P_SC_GetExtractorData_Ack>
{
    protected override void send() => session.doGetExtractorData();

    protected override void handle(P_SC_GetExtractorData_Ack ack) => character?.extractorControl.copyData(ack.data);
}

public sealed class ExtractorLevelupCommand : SingleAnswerCommand<P_SC_ExtractorLevelUp_Ack>
{
    protected override void send() => session.doExtractorLevelup();

    protected override void handle(P_SC_ExtractorLevelUp_Ack ack)
    {
        if (ack.code != 0)
            return;
        character?.extractorControl.startUpgrade(ack.finishTime);
        EventModule.raise<StartUpgradeExtractorEvent>();
    }
}

/// <summary>Finishes the running upgrade at once, for diamonds.</summary>
public sealed class ExtractorAccelerateLevelUpCommand : SingleAnswerCommand<P_SC_ExtractorAccelerateLevelUp_Ack>
{
    /// <summary>Returns the price in diamonds.</summary>
    public static int getPrice(uint secondsLeft)
    {
        uint secondsPerDiamond = GlobalConfigReader.getInstance().extractor_accelerate;
        return secondsPerDiamond == 0 ? 1 : (int)(secondsLeft / secondsPerDiamond) + 1;
    }

    protected override void send() => session.doExtractorAccelerateLevelUp();

    protected override void handle(P_SC_ExtractorAccelerateLevelUp_Ack ack)
    {
        if (ack.code == 0)
            character?.extractorControl.copyData(ack.data);
    }
}

/// <summary>Empties the hero's magic bottle into the extractor.</summary>
/// <param name="type">1 for a doubled injection, else 0.</param>
public sealed class InjectExtractorCommand(byte type) : SingleAnswerCommand<P_SC_InjectExtractor_Ack>
{
    public const int NO_TIMES_LEFT = 2;
    public const int NO_BOTTLE = 3;
    public const int EXTRACTOR_FULL = 4;

    protected override void send()
    {
        var (bagIndex, pos) = MagicBottlePlace.find();
        session.reqInjectExtractor(type, bagIndex, pos);
    }

    protected override void handle(P_SC_InjectExtractor_Ack ack)
    {
        if (ack.code != 0)
        {
            ToastModule.getInstance().show(getErrorText(ack.code), ToastLocation.Low, ToastLength.Short);
            return;
        }

        character?.extractorControl.copyData(ack.data);
        EventModule.raise<InjectExtractorEvent>();
    }

    private static LangText getErrorText(int code) => code switch
    {
        NO_TIMES_LEFT => StringTable.getText("注入次数不足"),
        NO_BOTTLE => StringTable.getText("未持有魔瓶"),
        EXTRACTOR_FULL => StringTable.getText("提取器魔气已到达或超过上限"),
        _ => StringTable.getText("注入提取器失败"),
    };
}

/// <summary>Draws blocks for magic gas. They arrive as notices, before or after the answer.</summary>
public sealed class ExchangeMokuaiCommand(uint id, ushort count) : SingleAnswerCommand<P_SC_ExchangeMokuai_Ack>
{
    protected override void send()
    {
        session.reqExchangeMokuai(id, count);
        character?.mokuaiControl.clearReward();
    }

    public override void interrupted()
    {
        base.interrupted();
        character?.mokuaiControl.noteLostExchange();
    }

    protected override void handle(P_SC_ExchangeMokuai_Ack ack)
    {
        uint price = ExchangeMokuaiInfoReader.getInstance().getItem(id)?.cost ?? 0;
        EventModule.raise<ExchangeMokuaiEvent>(e => (e.cost, e.times, e.code) = (price * count, count, ack.code));
    }
}

/// <summary>Refreshes the extractor screen once the requests queued before it have been answered.</summary>
/// <param name="msg">A toast to show.</param>
public sealed class UpdateExtractorCommand(string? msg = null) : Command
{
    public override void start()
    {
        EventModule.raise<UpdateExtractorEvent>(e => e.msg = msg);
        finish(true);
    }
}

public sealed class TakeMagicBottleCommand : SingleAnswerCommand<P_SC_TakeMagicBottle_Ack>
{
    public const int BAG_FULL = 2;

    protected override void send() => session.doTakeMagicBottle();

    protected override void handle(P_SC_TakeMagicBottle_Ack ack) => EventModule.raise<TakeMopingEvent>(e => e.code = ack.code);
}

public sealed class MagicBottleLevelUpCommand : SingleAnswerCommand<P_SC_MagicBottleLevelUp_Ack>
{
    protected override void send()
    {
        var (bagIndex, pos) = MagicBottlePlace.find();
        session.doLevelUpMagicBottle(bagIndex, pos);
    }

    protected override void handle(P_SC_MagicBottleLevelUp_Ack ack) => EventModule.raise<MopingLevelupEvent>(e => e.code = ack.code);
}

/// <summary>A hero has one magic bottle at most, so requests look it up when they are sent.</summary>
internal static class MagicBottlePlace
{
    /// <summary>Returns a place that doesn't exist if there is no bottle, which the server then says.</summary>
    public static (int bagIndex, int pos) find() => LocalPlayer.hero?.asHero().bag.getMagicBottle() is { } bottle
        ? (bottle.bagIndex, bottle.pos)
        : (ItemPlaces.NOWHERE, ItemPlaces.NOWHERE);
}
