namespace game.ui.uidata.activity;

/// <summary>The running activities and their offers.</summary>
[Pending]
public sealed class ActivityUIData : UIBaseData
{
    /// <summary>With what the screen is opened: a kind of activities, and one to begin with or who opened it.</summary>
    public readonly struct Param
    {
        public enum TYPE
        {
            HANDLE,
            ID,
        }

        public readonly Handle handle;
        public readonly uint id;
        public readonly TYPE type;
        public readonly byte classify;

        public Param(byte classify, uint id)
        {
            this.classify = classify;
            this.id = id;
            type = TYPE.ID;
            handle = Handle.INVALID;
        }

        public Param(byte classify, Handle handle)
        {
            this.classify = classify;
            this.handle = handle;
            type = TYPE.HANDLE;
        }
    }
}
