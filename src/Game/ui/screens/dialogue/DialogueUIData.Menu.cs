using Engine;
using Engine.Widgets;

namespace game.ui.uidata.dialogue;

public sealed partial class DialogueUIData
{
    /// <summary>A column or a row of options.</summary>
    private sealed class DialogueMenu(Grid grid, int count, Action<uint> doOperation)
    {
        private readonly DialogueFuncOption[] m_options =
            grid.Node.numbered("option", count, node => new DialogueFuncOption(node, doOperation));

        public Node? getOption(int index) => m_options.ElementAtOrDefault(index)?.node;

        /// <summary>An entry without a text is chosen at once. Entries that don't fit are left out.</summary>
        public void show(List<DialogueFunc> funcs)
        {
            foreach (var (func, option) in funcs.Zip(m_options))
            {
                if (string.IsNullOrEmpty(func.text.getOriginalText()))
                    doOperation(func.operationID);
                else
                    option.setData(func);
            }
            grid.Reposition();
        }

        public void hide()
        {
            foreach (var option in m_options)
                option.node.Active = false;
        }
    }

    private sealed class DialogueFuncOption
    {
        private readonly Label m_lblText;
        private readonly Sprite m_sprite;

        /// <summary>Lets Esc choose the option.</summary>
        private readonly KeyTouch m_escape;
        private uint m_operationID;

        public DialogueFuncOption(Node go, Action<uint> onClickHandle)
        {
            node = go.OnClick("", () => onClickHandle(m_operationID));
            m_lblText = go.Need<Label>("text");
            m_sprite = go.Need<Sprite>("icon");
            m_escape = go.Need<KeyTouch>();
        }

        public Node node { get; }

        public void setData(DialogueFunc func)
        {
            m_escape.Enabled = func.operationID == 0;
            node.Active = true;
            m_operationID = func.operationID;
            m_lblText.Text = func.text;
            m_sprite.Enabled = !string.IsNullOrEmpty(func.icon);
            m_sprite.SpriteName = func.icon;
            m_lblText.Color = m_sprite.Color = UIColorUtils.parseColorUInt32(func.color);
        }
    }
}
