public static partial class ProtoC
{
    public partial class FChatContent : IEquatable<FChatContent>
    {
        public static bool operator ==(FChatContent? left, FChatContent? right) => Equals(left, right);

        public static bool operator !=(FChatContent? left, FChatContent? right) => !Equals(left, right);

        /// <summary>Takes over the text and refers to the same items.</summary>
        public void copyFrom(FChatContent other)
        {
            content = other.content;
            attachedItem ??= [];
            attachedItem.Clear();
            attachedItem.AddRange(other.attachedItem ?? []);
        }

        /// <summary>Equal are the same text and the very same items.</summary>
        public bool Equals(FChatContent? other)
        {
            if (ReferenceEquals(this, other))
                return true;
            int count = attachedItem?.Count ?? 0;
            if (other is null || (content.ToString() ?? "") != (other.content.ToString() ?? "") || count != (other.attachedItem?.Count ?? 0))
                return false;
            for (var i = 0; i < count; i++)
                if (!ReferenceEquals(attachedItem![i], other.attachedItem![i]))
                    return false;
            return true;
        }

        public override bool Equals(object? other) => Equals(other as FChatContent);

        public override int GetHashCode() => content.ToString()?.GetHashCode() ?? 0;
    }
}
