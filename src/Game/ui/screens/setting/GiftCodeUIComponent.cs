using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;

namespace ui.uidata.setting;

/// <summary>The popup in which a gift code is typed and redeemed.</summary>
internal sealed class GiftCodeUIComponent
{
    /// <summary>Seconds between two requests.</summary>
    private const double EXCHANGE_INTERVAL = 2;

    private readonly Node m_node;
    private readonly TextInput m_input;
    private double m_lastRequestTime;

    public GiftCodeUIComponent(Node node)
    {
        m_node = node;
        m_input = node.Need<TextInput>("UserName/spr_userName");
        node.OnClick("bg1", hide);
        node.OnClick("Okbutton", handleCommit);
    }

    public void show()
    {
        m_input.Value = "";
        m_lastRequestTime = double.NegativeInfinity;
        m_node.Active = true;
    }

    public void hide() => m_node.Active = false;

    public void onUseGiftCodeCommandFinish(UseGiftCodeCommand.FinishEvent e)
    {
        if (e.code == 0)
            hide();
        var text = e.code == 0
            ? SettingStringTable.ExchangeSucceed.getText()
            : GiftCodeErrorInfoReader.getInstance().getTextByErrorCode(e.code);
        Toast.low(text, ToastLength.Long);
    }

    private void handleCommit()
    {
        if (m_input.Value.Length == 0)
            return;
        if (World.Now - m_lastRequestTime <= EXCHANGE_INTERVAL)
        {
            Toast.low(SettingStringTable.ExchangeFrequently);
            return;
        }
        m_lastRequestTime = World.Now;
        Requests.send(new UseGiftCodeCommand(m_input.Value));
    }
}
