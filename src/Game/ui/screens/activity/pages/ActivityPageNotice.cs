using System.Globalization;
using Assets.Scripts.game.ui.uidata.dialogue;
using brav.conf;
using Engine;
using Engine.Widgets;
using static ProtoC.NOTICE_TYPE;

namespace game.ui.uidata.activity;

/// <summary>An announcement. Its button opens a web page or other activities.</summary>
public sealed class ActivityPageNotice : ActivityType
{
    private readonly Node m_get_go;
    private readonly Label m_lblGet;
    private readonly Label m_lblDesc;

    public ActivityPageNotice(Node go, ActivityUIData host) : base(go, host)
    {
        m_get_go = go.OnClick("Get", clickGet);
        m_lblGet = go.Need<Label>("Get/Label");
        m_lblDesc = go.Need<Label>("Amount");
    }

    private NOTICE_TYPE type => (NOTICE_TYPE)body.notice.type;

    protected override void showImp()
    {
        m_get_go.Active = type is not (NT_PICTURE or NT_TOTAL_AMOUNT);
        m_lblGet.Text = body.notice.btnDesc;
        var amount = type == NT_TOTAL_AMOUNT ? LocalPlayer.account?.paycontrol.getTotoalAmount() : null;
        m_lblDesc.Text = amount is { } cents ? describeAmount(cents) : "";
    }

    private static string describeAmount(uint cents)
    {
        var decimals = cents % PayInfo.CENTS == 0 ? "F0" : "F2";
        return CommonStringTable.TotalAmount.format(
            ((decimal)cents / PayInfo.CENTS).ToString(decimals, CultureInfo.InvariantCulture));
    }

    private void clickGet()
    {
        // The address of this kind is a number, so it must not be checked as a web address.
        if (type == NT_JUMP_ACTIVITY)
        {
            if (!byte.TryParse(body.notice.url.ToString(), CultureInfo.InvariantCulture, out var classify))
                return;
            if (LocalPlayer.account?.activityControl.hasRunning(classify) == true)
                m_activityUIData.refreshUI(classify, activityID: 0);
            else
                Toast.middle(DialogueStringTable.CurrentNoActivity, ToastLength.Long);
        }
        else if (NoticeAddress.build(m_data.m_data) is { } address)
        {
            Browser.Open(GMConfig.resolveAddress(address));
        }
    }
}
