using brav.localization;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

public sealed partial class Update
{
    /// <summary>The launcher's screen, on the canvas of the first scene.</summary>
    private sealed class UpdateUI(Node canvas)
    {
        private readonly Slider m_progress = canvas.Need<Slider>("Slider");
        private readonly Label m_label = canvas.Need<Label>("Slider/Text");
        private readonly Sprite m_logo = canvas.Need<Sprite>("RawImage");
        private readonly Label m_label_tips = canvas.Need<Label>("Daoqian/Text");
        private readonly Label m_label_story = canvas.Need<Label>("TextGroup/Text");
        private readonly Label m_label_version = canvas.Need<Label>("Version");

        /// <summary>The texts that the scene comes with.</summary>
        public readonly string default_tips = canvas.Need<Label>("Daoqian/Text").Text;
        public readonly string default_story = canvas.Need<Label>("TextGroup/Text").Text;

        public readonly Alert alterComponent = new(canvas.Need("Alert"));

        public void setText(string text) => m_label.Text = text;

        public void setProgress(float value) => m_progress.Value = value;

        public void setTipsText(string text) => m_label_tips.Text = text;

        public void setStoryText(string text) => m_label_story.Text = text;

        public void setVersionText(string text) => m_label_version.Text = text;

        /// <summary>Each region has a logo of its own, or none.</summary>
        public void updateLogo()
        {
            m_logo.Atlas = AssetStore.Load<Atlas>($"arts/logo/{LocalizationConfigure.region}/logo");
            m_logo.Node.Active = m_logo.Atlas != null;
        }
    }

    /// <summary>A prompt with a single button.</summary>
    private sealed class Alert(Node go)
    {
        private readonly Node m_go = go;
        private readonly Node m_button = go.Need("Button");
        private readonly Label m_buttonText = go.Need<Label>("Button/Label");
        private readonly Label m_alertText = go.Need<Label>("RawImage/Text");

        public void setActive(bool active) => m_go.Active = active;

        public void setText(string text) => m_alertText.Text = text;

        public void setButtonText(string text) => m_buttonText.Text = text;

        public void setButtonFunc(Action callback) => Listener.Of(m_button).Clicked = _ => callback();
    }
}
