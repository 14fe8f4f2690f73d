/*
 * Checks when labels take over a new language. A table entry holds one text per language, and a
 * label finds its entry by the text it was built with. A visible langtext label changes in the
 * manager's routine, while a hidden one and the input's default text change only when their node
 * is activated again.
 */
using System.Text;
using brav.localization;
using brav.ui;
using Engine;
using Engine.Widgets;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.ui.framework;

public sealed class LangLabelTests : ScreenTest
{
    [Fact]
    public void Labels_follow_the_language_while_they_are_open_and_when_they_open_again()
    {
        // Each UTF-8 byte becomes one character here, so "确定" is stored as six characters.
        addTable(new LangInfo
        {
            id = (uint)LANG_SHEET_CODE.LCS_UI,
            langInfoDetails = new PyxoArray<LangInfoDetail>
            {
                new() { id = 4, langInfo = [.. new[] { "确定", "OK", "確定", "OK", "확인" }.Select(stored)] },
                new() { id = 5, langInfo = [.. new[] { "狼的名字", "Name the wolf", "狼的名字", "狼の名前", "늑대 이름" }.Select(stored)] },
            },
        });
        LocalizationConfigure.region = (int)LANG_TYPE.CN;
        var root = UIRootManager.getInstance().getUIRoot().Node;
        addTemplate("Texts", "Shown: label \"确定\" langtext\nHidden: label \"确定\" langtext\nOther: label \"没有\" langtext\nInput: label textinput label=. default=\"狼的名字\" updateinputinfo");
        var texts = AssetStore.Load<Node>("Texts")!.Clone(root);
        texts.Find("Hidden")!.Active = false;

        LocalizationConfigure.region = (int)LANG_TYPE.KR;
        LangTextComponentManager.getInstance().routine(0);
        // "没有" has no table entry and keeps its text.
        Assert.Equal(["확인", "确定", "没有", "狼的名字"], texts.Children.Select(label => label.Get<Label>()!.Text));
        texts.Find("Hidden")!.Active = true;
        Assert.Equal("확인", texts.Find<Label>("Hidden")!.Text);
        texts.Find("Input")!.Active = false;
        texts.Find("Input")!.Active = true;
        Assert.Equal("늑대 이름", texts.Find<Label>("Input")!.Text);

        // Tables hold UTF-8, while the codec writes the low byte of each character.
        static string stored(string text) => Encoding.Latin1.GetString(Encoding.UTF8.GetBytes(text));
    }
}
