namespace game.ui.uidata.activity;

public sealed partial class ActivityUIData
{
    /// <summary>
    /// The argument that the screen is opened with: a classification, and either an activity to select or the opening unit.
    /// </summary>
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
