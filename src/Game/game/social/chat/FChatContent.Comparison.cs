public static partial class ProtoC
{
    public partial class FChatContent : IEquatable<FChatContent>
    {
        public static bool operator ==(FChatContent? left, FChatContent? right) => Equals(left, right);

        public static bool operator !=(FChatContent? left, FChatContent? right) => !Equals(left, right);

        /// <summary>Copies the text. The attached items are shared, not copied.</summary>
        public void copyFrom(FChatContent other)
        {
            content = other.content;
            attachedItem ??= [];
            attachedItem.Clear();
            attachedItem.AddRange(other.attachedItem ?? []);
        }

        /// <summary>Compares the texts by value and the attached items by reference.</summary>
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
