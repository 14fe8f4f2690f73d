public static partial class ProtoC
{
    public partial class ShadowControl
    {
        /// <summary>The hero's actions since the last recorded frame.</summary>
        private readonly List<ShadowAction> m_collectedActions = [];

        /// <summary>Takes ownership of a pooled action and records it with the current frame.</summary>
        public void addAction(ShadowAction action)
        {
            if (active)
                m_collectedActions.Add(action);
            else
                ClassObjectPool<ShadowAction>.getInstance().release(action);
        }
    }
}
