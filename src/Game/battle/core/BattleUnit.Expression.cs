public static partial class ProtoC
{
    public partial class BattleUnit
    {
        /// <summary>The chat bubble or emote above the unit.</summary>
        public Expression expression = Expression.Default;

        public void clearExpression()
        {
            // Without a type there is nothing to clear, which saves a new object each time a
            // pooled unit is reset.
            if (expression.type != ExpressionType.BET_COUNT)
                expression = Expression.Default;
        }

        /// <summary>A chat bubble or emote, and the time for which it is shown.</summary>
        public sealed class Expression : IEquatable<Expression>
        {
            public uint startFrame;
            public uint endFrame;
            public uint duration; // milliseconds
            public ExpressionType type = ExpressionType.BET_COUNT; // none
            public string speakerColor = "";
            public FChatContent chatContent = new();

            /// <summary>It hasn't been shown yet.</summary>
            public bool isNew;

            /// <summary>
            /// Creates a new object on each call, because expressions are mutable: with a shared
            /// one, copyFrom on one unit would change the others.
            /// </summary>
            public static Expression Default => new();

            /// <summary>
            /// Resolves to the static object.Equals, which handles null on either side and then
            /// calls the overload below.
            /// </summary>
            public static bool operator ==(Expression? left, Expression? right) => Equals(left, right);

            public static bool operator !=(Expression? left, Expression? right) => !Equals(left, right);

            /// <summary>Copies everything but the speaker's colour.</summary>
            public void copyFrom(Expression source)
            {
                startFrame = source.startFrame;
                endFrame = source.endFrame;
                duration = source.duration;
                type = source.type;
                isNew = source.isNew;
                // Fills this expression's own content object and doesn't take over the reference
                // to the source's.
                chatContent.copyFrom(source.chatContent);
            }

            /// <summary>
            /// Leaves out speakerColor, just as copyFrom does. As isNew counts, an expression that
            /// is still new differs from the same one once shown.
            /// </summary>
            public bool Equals(Expression? other) =>
                other is not null
                && duration == other.duration
                && startFrame == other.startFrame
                && endFrame == other.endFrame
                && type == other.type
                && isNew == other.isNew
                && chatContent == other.chatContent;

            public override bool Equals(object? other) => Equals(other as Expression);

            /// <summary>
            /// Leaves out chatContent, which is allowed: equal expressions still get equal hashes.
            /// The hashed fields can change, so don't alter an expression while it is a key.
            /// </summary>
            public override int GetHashCode() => HashCode.Combine(startFrame, endFrame, duration, type, isNew);
        }
    }
}
