public static partial class ProtoC
{
    // Pooled actions keep the bodies of earlier uses, so that the next action of the same type allocates nothing. Code that
    // fills a body has to set all of its fields.
    public partial class Action : IClassObject
    {
        /// <summary>Takes an action of a type from the pool.</summary>
        public static Action take(ActionType type)
        {
            Action action = ClassObjectPool<Action>.getInstance().get();
            action.type = (byte)type;
            return action;
        }

        /// <summary>Drops the put-unit body, which holds a whole hero.</summary>
        void IClassObject.onClassObjectRelease() => body.putUnit = null!;
    }
}
